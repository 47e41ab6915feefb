import { type PointerEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { hapticSelection } from '@/platform/haptics';
import { type BuildContext, useBuildContext } from '@/router';
import { customSides } from '../../domain/picture_sizes';
import styles from './show_picker.module.css';

/** Opens a wheel with the possible sides of a custom size. The size changes while it turns. */
export function showPicker(
  context: BuildContext,
  label: string,
  side: number,
  onChanged: (side: number) => void,
): void {
  context.showModal(() => <Wheel label={label} side={side} onChanged={onChanged} />, {
    placement: 'bottom',
    label,
  });
}

interface Props {
  readonly label: string;
  readonly side: number;
  readonly onChanged: (side: number) => void;
}

function Wheel({ label, side, onChanged }: Props) {
  const context = useBuildContext();
  const wheel = useRef<HTMLDivElement>(null);
  const pressed = useRef<number>(undefined);
  const [current, setCurrent] = useState(() => {
    const first = customSides.findIndex((option) => option >= side);
    return first >= 0 ? first : customSides.length - 1;
  });
  const rowHeight = () => wheel.current!.firstElementChild!.clientHeight;
  const turnTo = (index: number) => {
    wheel.current!.scrollTop = index * rowHeight();
  };
  const turnToCurrent = useEffectEvent(() => turnTo(current));
  useLayoutEffect(() => {
    turnToCurrent();
    wheel.current!.focus({ preventScroll: true });
  }, []);

  const follow = () => {
    const next = Math.round(wheel.current!.scrollTop / rowHeight());
    const option = customSides[next];
    if (option === undefined || next === current) return;
    hapticSelection();
    setCurrent(next);
    onChanged(option);
  };
  /** A finger has turned the wheel before it taps, but a mouse clicks on what it wants. */
  const choose = ({ pointerType, button }: PointerEvent, index: number) => {
    if (pointerType !== 'mouse' || button !== 0 || index !== pressed.current) return;
    turnTo(index);
    follow();
  };
  return (
    // By keyboard, the scrolling keys turn the wheel, and Escape closes it.
    // biome-ignore lint/a11y/useKeyWithClickEvents: the dialog has its own keys
    // biome-ignore lint/a11y/noStaticElementInteractions: a tap anywhere is done with it
    <div data-sheet className={styles.sheet} onClick={() => context.close()}>
      <div className={styles.band} />
      <div
        ref={wheel}
        role="listbox"
        aria-label={label}
        tabIndex={0}
        className={styles.wheel}
        onScroll={follow}
      >
        {customSides.map((option, index) => (
          // biome-ignore lint/a11y/useFocusableInteractive: the wheel has the focus
          <div
            key={option}
            role="option"
            aria-selected={index === current}
            className={styles.row}
            onPointerDown={() => {
              pressed.current = index;
            }}
            onPointerUp={(event) => choose(event, index)}
          >
            {option}
          </div>
        ))}
      </div>
    </div>
  );
}
