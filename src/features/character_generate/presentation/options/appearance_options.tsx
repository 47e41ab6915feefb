import { type CSSProperties, useId } from 'react';
import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { assets } from '@/gen/assets';
import { hapticSelection } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import { keepToItself } from '@/shared/presentation/gestures/keep_to_itself';
import { s } from '@/shared/themes/scale';
import { genderOf } from '../../domain/character_prompt_selection';
import { agesOf, calculateAgeValue } from '../../domain/default_choices';
import { useOptionLabel } from '../labels';
import styles from './appearance_options.module.css';
import type { OptionPageProps } from './shown_options';

const cards = [
  { gender: 'female', picture: assets.avatar.appearance.appearance0 },
  { gender: 'male', picture: assets.avatar.appearance.appearance3 },
] as const;

/** Gender and age. */
export function AppearanceOptions(page: OptionPageProps) {
  const { catalogue, selection, actions } = page;
  const l10n = useL10n();
  return (
    <>
      <div className={styles.cards}>
        {cards.map(({ gender, picture }) => (
          <GenerateAttributeImageItem
            key={gender}
            image={picture}
            label={l10n[gender]}
            shape="square"
            size={s(121)}
            height={s(153)}
            selected={gender === genderOf(selection)}
            onTap={() => actions.chooseGender(gender, catalogue)}
          />
        ))}
      </div>
      <AgeSlider {...page} />
    </>
  );
}

function AgeSlider({ catalogue, selection, actions }: OptionPageProps) {
  const l10n = useL10n();
  const id = useId();
  const labelOf = useOptionLabel();
  const ages = agesOf(selection, catalogue);
  const index = calculateAgeValue(selection, catalogue);
  const age = ages[index];
  if (age === undefined) return null;
  const last = ages.length - 1;
  return (
    <div className={styles.age}>
      <label htmlFor={id} className={styles.label}>
        {l10n.labelSelectAttribute(l10n.appearanceAge)}
      </label>
      <div
        className={styles.place}
        style={{ '--share': index / Math.max(last, 1) } as CSSProperties}
      >
        <input
          id={id}
          type="range"
          className={styles.slider}
          max={last}
          value={index}
          aria-valuetext={labelOf(age)}
          onChange={(event) => {
            hapticSelection();
            actions.chooseAge(ages[event.target.valueAsNumber]!);
          }}
          onTouchStart={keepToItself}
          onPointerDown={keepToItself}
        />
      </div>
    </div>
  );
}
