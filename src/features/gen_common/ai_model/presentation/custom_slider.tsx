import { type CSSProperties, type SyntheticEvent, useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppHeadline } from '@/shared/presentation/layout/app_headline';
import styles from './custom_slider.module.css';

interface Props {
  /** What a screen reader calls it. */
  readonly label: string;
  readonly value: number;
  readonly min: number;
  readonly max: number;
  readonly step?: number;
  readonly onChanged: (value: number) => void;
  /** Stands above the slider. */
  readonly title?: string;
  readonly guideText?: string;
}

/** Sets a number. While it is dragged it shows the value above the thumb. */
export function CustomSlider(props: Props) {
  const { label, value, min, max, step = 1, onChanged, title, guideText = '' } = props;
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
          onPointerDown={keepToItself}
        />
        <output className={styles.bubble} data-shown={isTouched} aria-hidden="true">
          {Math.trunc(value)}
        </output>
      </div>
      <div className={styles.ends}>
        <span>{l10n.small2}</span>
        <span>{l10n.big}</span>
      </div>
    </div>
  );
}

/** The pages around it would take the drag for a swipe. */
function keepToItself(event: SyntheticEvent): void {
  event.stopPropagation();
}
