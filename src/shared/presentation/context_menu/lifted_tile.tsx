import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import styles from './lifted_tile.module.css';
import { type LiftMovement, pressTime, restTime } from './use_press';

export const liftedScale = 1.15;

interface Props {
  readonly place: DOMRect;
  readonly movement: LiftMovement;
  readonly children: ReactNode;
}

/** A copy of the pressed tile, above everything else while it grows. */
export function LiftedTile({ place, movement, children }: Props) {
  const tile = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (wantsLessMotion()) return;
    const growing = tile.current!.animate(
      { transform: ['none', `scale(${liftedScale})`] },
      {
        duration: pressTime - restTime,
        easing: 'cubic-bezier(0.39, 0.575, 0.565, 1)',
        fill: 'forwards',
      },
    );
    movement.onReverse = () => {
      growing.reverse();
      return growing.finished;
    };
  }, [movement]);
  const { left, top, width, height } = place;
  return (
    <div
      ref={tile}
      className={styles.tile}
      // The finger may still start to scroll the page behind.
      style={{ left, top, width, height, pointerEvents: 'none' }}
    >
      {children}
    </div>
  );
}
