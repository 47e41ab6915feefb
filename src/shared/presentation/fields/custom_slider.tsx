import { type CSSProperties, useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { keepToItself } from '../gestures/keep_to_itself';
import { AppHeadline } from '../layout/app_headline';
import styles from './custom_slider.module.css';

interface Props {
  /** Its name for screen readers. */
  readonly label: string;
  readonly value: number;
  readonly min: number;
  readonly max: number;
  readonly step?: number;
  /** The decimals of the value above the thumb. */
  readonly decimals?: number;
  readonly onChanged: (value: number) => void;
  /** Called before a finger or a key moves the thumb. */
  readonly onChangeStart?: () => void;
  /** Whether to show "small" and "big" below the two ends. */
  readonly hasEnds?: boolean;
  /** Shown above the slider. */
  readonly title?: string;
  readonly guideText?: string;
}

/** Sets a number. Shows the value above the thumb during a drag. */
export function CustomSlider(props: Props) {
  const { label, value, min, max, step = 1, decimals = 0, onChanged, onChangeStart } = props;
  const { hasEnds = true, title, guideText = '' } = props;
  const l10n = useL10n();
  // `:active` doesn't always match while a finger drags.
  const [isTouched, setTouched] = useState(false);
  const share = max > min ? (value - min) / (max - min) : 0;
  return (
    <div style={{ '--share': share } as CSSProperties}>
      {title !== undefined && <AppHeadline title={title} guideText={guideText} />}
      <div className={styles.place}>
        <input
          type="range"
          className={styles.slider}
          aria-label={label}
          value={value}
          min={min}
          max={max}
          step={step}
          onChange={(event) => onChanged(Number(event.target.value))}
          onTouchStart={(event) => {
            keepToItself(event);
            setTouched(true);
          }}
          onTouchEnd={() => setTouched(false)}
          onTouchCancel={() => setTouched(false)}
          onPointerDown={(event) => {
            keepToItself(event);
            onChangeStart?.();
          }}
          onKeyDown={onChangeStart}
        />
        <output className={styles.bubble} data-shown={isTouched} aria-hidden="true">
          {decimals === 0 ? Math.trunc(value) : value.toFixed(decimals)}
        </output>
      </div>
      {hasEnds && (
        <div className={styles.ends}>
          <span>{l10n.small2}</span>
          <span>{l10n.big}</span>
        </div>
      )}
    </div>
  );
}
