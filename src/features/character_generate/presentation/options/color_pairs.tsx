import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDropdown } from '@/shared/presentation/fields/app_dropdown';
import { twoToneKinds } from '../../domain/character_prompt_categories';
import { chosenIn, selectedSubSubcategory } from '../../domain/character_prompt_selection';
import { useOptionLabel } from '../labels';
import styles from './color_pairs.module.css';
import { filterOptions, type OptionPageProps } from './shown_options';

/** Where the second hair colour goes, and the two selected colours. */
export function TwoToneChoices(page: OptionPageProps) {
  const { category, selection, actions } = page;
  const l10n = useL10n();
  const kind = selectedSubSubcategory(selection, category);
  if (kind === 'noCategory') return null;
  const names = {
    tipsOnly: { kind: l10n.tipColor, color: l10n.hairTip },
    innerColor: { kind: l10n.innerColor, color: l10n.innerColor },
    streakedHair: { kind: l10n.meshColor, color: l10n.mesh },
  };
  return (
    <>
      <div className={styles.kinds}>
        <AppDropdown
          label={l10n.twoToneColor}
          value={kind}
          options={twoToneKinds}
          textOf={(each) => names[each].kind}
          onChanged={(chosen) => actions.showKind(category, chosen)}
        />
        <p className={styles.warning}>{l10n.warningCombination}</p>
      </div>
      <div className={styles.pair}>
        <ChosenColor page={page} place={0} caption={l10n.mainColor} />
        <ChosenColor page={page} place={1} caption={names[kind].color} />
      </div>
    </>
  );
}

export function OddEyeColors(page: OptionPageProps) {
  const l10n = useL10n();
  return (
    <div>
      <div className={styles.pair}>
        <ChosenColor page={page} place={0} />
        <ChosenColor page={page} place={1} />
      </div>
      <p className={styles.caption}>{l10n.cannotSpecifyLeftRight}</p>
    </div>
  );
}

interface ColorProps {
  readonly page: OptionPageProps;
  /** The index of the selected colour. */
  readonly place: number;
  readonly caption?: string;
}

/** Empty while the selected colours belong to another tab or kind. */
function ChosenColor({ page, place, caption }: ColorProps) {
  const labelOf = useOptionLabel();
  const chosen = chosenIn(page.selection, page.category)[place];
  const color = filterOptions(page).find(({ promptId }) => promptId === chosen?.promptId);
  return (
    <figure className={styles.color}>
      {color?.explanatoryImage ? (
        <img className={styles.swatch} src={color.explanatoryImage} alt={labelOf(color)} />
      ) : (
        <div className={styles.empty} />
      )}
      {caption && <figcaption className={styles.caption}>{caption}</figcaption>}
    </figure>
  );
}
