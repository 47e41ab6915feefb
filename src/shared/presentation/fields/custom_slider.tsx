import { type CSSProperties, useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { keepToItself } from '../gestures/keep_to_itself';
import { AppHeadline } from '../layout/app_headline';
import styles from './custom_slider.module.css';

interface Props {
  /** What a screen reader calls it. */
  readonly label: string;
  readonly value: number;
  readonly min: number;
  readonly max: number;
  readonly step?: number;
  /** Of the value above the thumb. */
  readonly decimals?: number;
  readonly onChanged: (value: number) => void;
  /** A finger or a key is about to move it. */
  readonly onChangeStart?: () => void;
  /** Whether "small" and "big" stand below its ends. */
  readonly hasEnds?: boolean;
  /** Stands above the slider. */
  readonly title?: string;
  readonly guideText?: string;
}

/** Sets a number. While it is dragged it shows the value above the thumb. */
export function CustomSlider(props: Props) {
  const { label, value, min, max, step = 1, decimals = 0, onChanged, onChangeStart } = props;
  const { hasEnds = true, title, guideText = '' } = props;
  const l10n = useL10n();
  // A finger that drags doesn't always count as pressing.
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
