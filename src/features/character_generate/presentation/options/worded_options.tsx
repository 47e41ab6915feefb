import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { hapticSelection } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { categoryRules } from '../../domain/character_prompt_categories';
import type { CharacterPromptOption } from '../../domain/character_prompt_option';
import { isSelected } from '../../domain/character_prompt_selection';
import { useOptionLabel } from '../labels';
import { filterOptions, type OptionPageProps, optionsOfTab } from './shown_options';
import styles from './worded_options.module.css';

/** A list with a single selection. */
export function TextOptions(page: OptionPageProps) {
  return (
    <div className={styles.list}>
      {filterOptions(page).map((option) => (
        <Chip key={option.promptId} page={page} option={option} className={styles.text}>
          {isSelected(page.selection, option) && (
            <CheckIcon className={styles.check} weight="bold" />
          )}
        </Chip>
      ))}
    </div>
  );
}

export function TagOptions(page: OptionPageProps) {
  return (
    <>
      <Limit {...page} />
      <div className={styles.tags}>
        {optionsOfTab(page).map((option) => (
          <Chip key={option.promptId} page={page} option={option} className={styles.tag} />
        ))}
      </div>
    </>
  );
}

/** Small pictures with their names. */
export function DescribedOptions(page: OptionPageProps) {
  const labelOf = useOptionLabel();
  return (
    <>
      <Limit {...page} />
      <ul className={styles.described}>
        {optionsOfTab(page).map((option) => (
          <li key={option.promptId} className={styles.item}>
            <GenerateAttributeImageItem
              image={option.explanatoryImage}
              label={labelOf(option)}
              shape="square"
              size={s(64)}
              selected={isSelected(page.selection, option)}
              onTap={() => page.actions.tapOption(option)}
            />
            <OptionName name={labelOf(option)} />
          </li>
        ))}
      </ul>
    </>
  );
}

/** A name that doesn't fit on one line gets a smaller font. */
function OptionName({ name }: { readonly name: string }) {
  const probe = useRef<HTMLSpanElement>(null);
  const [isLong, setLong] = useState(false);
  useLayoutEffect(() => {
    const { scrollWidth, clientWidth } = probe.current!;
    setLong(scrollWidth > clientWidth);
  }, [name]);
  return (
    <span aria-hidden="true">
      <span ref={probe} className={styles.probe}>
        {name}
      </span>
      <span className={isLong ? styles.longName : undefined}>{name}</span>
    </span>
  );
}

function Limit({ category }: OptionPageProps) {
  const { labelTextLimit } = useL10n();
  return (
    <p className={styles.limit}>{labelTextLimit(categoryRules[category].maxSelectableCount)}</p>
  );
}

interface ChipProps {
  readonly page: OptionPageProps;
  readonly option: CharacterPromptOption;
  readonly className: string | undefined;
  /** Shown before the label. */
  readonly children?: ReactNode;
}

function Chip({ page, option, className, children }: ChipProps) {
  const labelOf = useOptionLabel();
  return (
    <button
      type="button"
      className={className}
      aria-pressed={isSelected(page.selection, option)}
      onClick={() => {
        hapticSelection();
        page.actions.tapOption(option);
      }}
    >
      {children}
      {labelOf(option)}
    </button>
  );
}
