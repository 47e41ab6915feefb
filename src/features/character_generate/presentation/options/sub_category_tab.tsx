import { hapticSelection } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import {
  type CharacterPromptCategory,
  type CharacterPromptSubCategory,
  colorChoices,
} from '../../domain/character_prompt_categories';
import type { DesignActions } from '../design_actions';
import { subCategoryLabel } from '../labels';
import styles from './sub_category_tab.module.css';

interface Props {
  readonly category: CharacterPromptCategory;
  readonly tabs: readonly CharacterPromptSubCategory[];
  readonly selected: CharacterPromptSubCategory | undefined;
  readonly actions: DesignActions;
}

export function SubCategoryTab({ category, tabs, selected, actions }: Props) {
  const l10n = useL10n();
  const show = (tab: CharacterPromptSubCategory) => {
    if (tab === selected) return;
    hapticSelection();
    actions.showTab(category, tab);
  };

  if (category === 'eyeColor') {
    return (
      <div className={styles.oddEye}>
        <AppCheckboxText
          text={l10n.oddEye}
          value={selected === 'oddEye'}
          activeColor="var(--primary)"
          onChanged={(isOdd) => show(isOdd ? 'oddEye' : 'singleColor')}
        />
      </div>
    );
  }
  const byColors = [...tabs].sort((a, b) => (colorChoices[a] ?? 1) - (colorChoices[b] ?? 1));
  return (
    <div className={styles.pills}>
      {byColors.map((tab) => (
        <button
          key={tab}
          type="button"
          className={styles.pill}
          aria-pressed={tab === selected}
          onClick={() => show(tab)}
        >
          <ScaleDown>{subCategoryLabel(l10n, tab)}</ScaleDown>
        </button>
      ))}
    </div>
  );
}
