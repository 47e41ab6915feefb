import { type PointerEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import { minus, type Point, type Size } from '../../domain/geometry';
import { useEditor } from '../use_editor';
import { CanvasActions } from './canvas_actions';
import styles from './edit_canvas.module.css';
import { followEdits } from './follow_edits';
import { followWheel } from './follow_wheel';
import { Touches } from './touches';

/** The picture with all objects, and its touch input. */
export function EditCanvas({ size }: { readonly size: Size }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const editor = useEditor();
  const host = useRef<HTMLDivElement>(null);
  const touches = useMemo(
    () => new Touches(new CanvasActions(ref, editor, size)),
    [ref, editor, size],
  );
  useLayoutEffect(() => followEdits(ref, editor, host.current!, size), [ref, editor, size]);
  // Ends a gesture that is interrupted by a rotation of the device. What it has changed so far is
  // kept.
  useLayoutEffect(() => () => touches.release(), [touches]);
  useLayoutEffect(() => keepTouches(host.current!), []);
  useLayoutEffect(() => followWheel(host.current!, touches), [touches]);

  const press = (event: PointerEvent) => {
    if (event.button !== 0) return;
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    event.currentTarget.setPointerCapture(event.pointerId);
    touches.down(event.pointerId, wayOf(event).at(-1)!);
  };
  const move = (event: PointerEvent) => {
    for (const point of wayOf(event)) touches.move(event.pointerId, point);
  };
  return (
    <div
      ref={host}
      className={styles.canvas}
      style={size}
      role="img"
      aria-label={l10n.illustration}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={({ pointerId }) => touches.up(pointerId)}
      onPointerCancel={({ pointerId }) => touches.cancel(pointerId)}
    />
  );
}

/**
 * Prevents the browser's touch handling. It treats a quick stroke as a fling, whose end swallows
 * the next tap on a button; and a tap's click would hit the panel that the tap opened.
 */
function keepTouches(element: HTMLElement): () => void {
  const keep = (touch: TouchEvent) => touch.preventDefault();
  element.addEventListener('touchstart', keep, { passive: false });
  return () => element.removeEventListener('touchstart', keep);
}

/** All positions since the last frame: the last one alone would give quick curves corners. */
function wayOf({ nativeEvent, currentTarget }: PointerEvent): readonly Point[] {
  const corner = currentTarget.getBoundingClientRect();
  const steps = nativeEvent.getCoalescedEvents?.() ?? [];
  return (steps.length > 0 ? steps : [nativeEvent]).map((step) => minus(step, corner));
}
