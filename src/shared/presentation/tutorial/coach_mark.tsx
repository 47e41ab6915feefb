import {
  type CSSProperties,
  type ReactNode,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { useL10n } from '@/shared/l10n/use_l10n';
import { scrollerAt } from '../gestures/scrolls';
import styles from './coach_mark.module.css';

/** Distances from the screen's edges, in pixels. */
export interface ContentPosition {
  readonly top?: number;
  readonly right?: number;
  readonly bottom?: number;
  readonly left?: number;
}

export interface CoachMarkProps {
  readonly target: Element;
  /** The radius of the spotlight's corners. */
  readonly radius: number;
  /** Next to the target, or anywhere on the screen. */
  readonly place: 'top' | 'bottom' | ContentPosition;
  readonly content: ReactNode;
  readonly onTargetTap: () => void;
  readonly onShadeTap?: (() => void) | undefined;
  readonly skip?: ReactNode;
  /** Called with a function that closes the mark, and with undefined when it is removed. */
  readonly onReady: (leave: (() => Promise<unknown>) | undefined) => void;
}

const spotlightTime = 600;
const contentTime = 300;
/**
 * In pixels: the distance of a balloon from the screen's edge, and of its tip from its own edge.
 */
const margin = 20;

/** Dims the screen except for one element, and explains that element. */
export function CoachMark(props: CoachMarkProps) {
  const { target, radius, place, content, onTargetTap, onShadeTap, skip, onReady } = props;
  const l10n = useL10n();
  const saidId = useId();
  const mark = useRef<HTMLDivElement>(null);
  const spotlight = useRef<HTMLButtonElement>(null);
  const said = useRef<HTMLDivElement>(null);

  const appear = useEffectEvent(() => {
    const point = () => {
      const { width: screenWidth, height: screenHeight } = mark.current!.getBoundingClientRect();
      const room = typeof place === 'string' ? said.current!.offsetHeight : 0;
      bringIntoView(target, place === 'top' ? room : 0, place === 'bottom' ? room : 0);
      const box = target.getBoundingClientRect();
      Object.assign(spotlight.current!.style, {
        left: `${box.left}px`,
        top: `${box.top}px`,
        width: `${box.width}px`,
        height: `${box.height}px`,
      });
      if (typeof place === 'object') return;
      const { style } = said.current!;
      const aim = box.left + box.width / 2 - screenWidth / 2;
      const shift = shiftTowards(aim, said.current!.firstElementChild!.clientWidth, screenWidth);
      style.translate = `${shift}px`;
      style.setProperty('--pointed-at', `${aim - shift}px`);
      if (place === 'bottom') style.top = `${box.bottom}px`;
      else style.bottom = `${screenHeight - box.top}px`;
    };
    point();
    const isCalm = wantsLessMotion();
    // At this scale the spotlight covers the whole screen: its animation starts there.
    const { offsetWidth, offsetHeight } = spotlight.current!;
    const widest = (2 * Math.max(innerWidth, innerHeight)) / Math.min(offsetWidth, offsetHeight);
    const move = (direction: PlaybackDirection) => {
      const options = { direction, fill: 'both', easing: 'ease-in-out' } as const;
      said.current!.animate({ opacity: [0, 1] }, { ...options, duration: contentTime });
      return spotlight.current!.animate(
        isCalm ? { opacity: [0, 1] } : { transform: [`scale(${widest})`, 'none'] },
        { ...options, duration: isCalm ? contentTime : spotlightTime },
      ).finished;
    };
    void move('normal');
    onReady(() => {
      mark.current!.inert = true;
      return move('reverse');
    });
    const buttons = mark.current!.querySelectorAll('button');
    (said.current!.querySelector('button') ?? buttons[0])?.focus({ preventScroll: true });
    // After the device was turned, the page may need several frames to move its content.
    let pointedAt = placeOf(target);
    let frame = requestAnimationFrame(function follow() {
      const now = placeOf(target);
      if (now !== pointedAt) {
        point();
        pointedAt = placeOf(target);
      }
      frame = requestAnimationFrame(follow);
    });
    return () => {
      cancelAnimationFrame(frame);
      onReady(undefined);
    };
  });
  useLayoutEffect(() => appear(), []);

  return (
    <div
      ref={mark}
      className={styles.mark}
      role="dialog"
      aria-modal="true"
      aria-labelledby={saidId}
    >
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: Back does the same for the keyboard */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: Back does the same for the keyboard */}
      <div className={styles.shade} onClick={onShadeTap} />
      <button
        ref={spotlight}
        type="button"
        className={styles.spotlight}
        style={{ borderRadius: radius }}
        aria-label={l10n.next}
        onClick={onTargetTap}
      />
      <div
        ref={said}
        id={saidId}
        className={styles.said}
        style={typeof place === 'object' ? (place as CSSProperties) : undefined}
      >
        {content}
      </div>
      {skip}
    </div>
  );
}

function placeOf(target: Element): string {
  const { left, top, width, height } = target.getBoundingClientRect();
  return [left, top, width, height, innerWidth, innerHeight].join();
}

/** Scrolls the target into view if necessary, with enough room for the text next to it. */
function bringIntoView(target: Element, roomAbove: number, roomBelow: number): void {
  const list = scrollerAt(target.parentElement);
  if (list === undefined) return;
  const view = list.getBoundingClientRect();
  const start = Math.max(view.top, roomAbove);
  const end = Math.min(view.bottom, innerHeight - roomBelow);
  const { top, bottom, height } = target.getBoundingClientRect();
  const isTooTall = height > end - start;
  if (top >= start && (isTooTall ? top : bottom) <= end) return;
  const place = isTooTall ? start : (start + end - height) / 2;
  list.scrollBy({ top: top - place, behavior: 'instant' });
}

/** A balloon leaves the middle of the screen only as far as its tip needs to reach the target. */
function shiftTowards(aim: number, width: number, screenWidth: number): number {
  const outOfReach = Math.abs(aim) - (width / 2 - margin);
  const room = (screenWidth - width) / 2 - margin;
  return Math.sign(aim) * Math.max(0, Math.min(outOfReach, room));
}
