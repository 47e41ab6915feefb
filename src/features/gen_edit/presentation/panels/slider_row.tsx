/*
 * Puts an icon before a slider; decimals and hasEnds come after the spread, so a caller's own
 * values for them have no effect.
 */
import type { Icon } from '@phosphor-icons/react';
import type { ComponentProps } from 'react';
import { CustomSlider } from '@/shared/presentation/fields/custom_slider';
import styles from './panels.module.css';

type Props = ComponentProps<typeof CustomSlider> & { readonly icon: Icon };

export function SliderRow({ icon: Glyph, ...slider }: Props) {
  return (
    <div className={styles.sliderRow}>
      <Glyph size={24} />
      <CustomSlider {...slider} decimals={1} hasEnds={false} />
    </div>
  );
}
