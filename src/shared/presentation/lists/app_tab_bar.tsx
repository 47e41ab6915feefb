/*
 * Shows the tabs as buttons with a line that marks the selected one, and keeps them in step with
 * the shared `AppTabs`. A click or a key calls `tabs.select`, and the component that holds the
 * tabs through `useAppTabs` then renders the bar with the new index. Positions sent through
 * `tabs.move` take a shorter way: `draw` writes them straight to the line's style, without a
 * render.
 */
import { Children, type KeyboardEvent, type ReactNode, useLayoutEffect, useRef } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { scrolledByMouse } from '../gestures/scrolled_by_mouse';
import styles from './app_tab_bar.module.css';
import type { AppTabs } from './app_tabs';

interface Props {
  readonly tabs: AppTabs;
  /** The strip's name for screen readers. */
  readonly label: string;
  /** Each tab is as wide as its label, and the strip scrolls. */
  readonly isScrollable?: boolean;
  /** The labels are chips, which mark the selected one themselves. */
  readonly hasChips?: boolean;
  readonly className?: string;
  /** Called on a tap on the tab that is already selected. */
  readonly onReselect?: () => void;
  /** One label for each tab. */
  readonly children: ReactNode;
}

/** The strip of tabs for `AppTabPages`. */
export function AppTabBar(props: Props) {
  const {
    tabs,
    label,
    isScrollable = false,
    hasChips = false,
    className,
    onReselect,
    children,
  } = props;
  const bar = useRef<HTMLDivElement>(null);
  const line = useRef<HTMLSpanElement>(null);
  // Children that are null or false are dropped and take no index. `AppTabPages` counts its pages
  // in the same way, so both must leave out the same ones.
  const labels = Children.toArray(children);

  // Runs again when the number of labels changes, because the observer and the line must know the
  // new buttons.
  useLayoutEffect(() => {
    const strip = bar.current!;
    const draw = (position: number, duration: number) => {
      const buttons = strip.querySelectorAll<HTMLElement>('[role="tab"]');
      // Position 1.25 is a quarter of the way from tab 1 to tab 2. With left edges at 80 and 180
      // and widths of 100 and 60, the line gets left 105 and width 90.
      const from = buttons[Math.floor(position)];
      const to = buttons[Math.ceil(position)] ?? from;
      if (from === undefined || to === undefined) return;
      const share = position % 1;
      const between = (a: number, b: number) => a + (b - a) * share;
      const left = between(from.offsetLeft, to.offsetLeft);
      const width = between(from.offsetWidth, to.offsetWidth);
      const { style } = line.current!;
      style.transitionDuration = `${duration}ms`;
      // Dividing by 100 takes the line's unscaled width to be 100 px, so the stylesheet has to
      // agree with it.
      style.transform = `translateX(${left}px) scaleX(${width / 100})`;
    };
    // Reads the index at the time of the call, since `tabs` is one object that changes.
    const rest = () => draw(tabs.index, 0);
    rest();
    tabs.bar = strip;
    const stopFollowing = tabs.follow(draw);
    const stopScrolling = scrolledByMouse(strip);
    const observer = new ResizeObserver(rest);
    // The tabs are observed too, because a label's width depends on the language.
    for (const element of [strip, ...strip.querySelectorAll('[role="tab"]')]) {
      observer.observe(element);
    }
    return () => {
      tabs.bar = null;
      stopFollowing();
      stopScrolling?.();
      observer.disconnect();
    };
  }, [tabs, labels.length]);

  useLayoutEffect(() => {
    const strip = bar.current!;
    const selected = strip.querySelector<HTMLElement>('[aria-selected="true"]');
    if (selected === null || strip.scrollWidth <= strip.clientWidth) return;
    // Centres the tab: one at 400 that is 80 wide, in a strip of 320, gives 280. The browser
    // limits the value to the scrollable range, so the outer tabs stay near the edges.
    const left = selected.offsetLeft - (strip.clientWidth - selected.offsetWidth) / 2;
    strip.scrollTo({ left, behavior: wantsLessMotion() ? 'instant' : 'smooth' });
  }, [tabs.index]);

  const onKeyDown = (event: KeyboardEvent) => {
    const last = labels.length - 1;
    // The arrows stop at the first and last tab instead of going round.
    const steps: Partial<Record<string, number>> = {
      ArrowLeft: Math.max(tabs.index - 1, 0),
      ArrowRight: Math.min(tabs.index + 1, last),
      Home: 0,
      End: last,
    };
    const next = steps[event.key];
    if (next === undefined) return;
    event.preventDefault();
    tabs.select(next);
    // A button with `tabIndex` -1 still accepts focus from a script, so this doesn't depend on the
    // new render.
    document.getElementById(tabs.tabId(next))?.focus();
  };

  return (
    <div
      ref={bar}
      role="tablist"
      aria-label={label}
      className={`${hasChips ? styles.chips : styles.bar} ${isScrollable ? styles.scrollable : ''} ${className ?? ''}`}
      onKeyDown={onKeyDown}
    >
      {labels.map((tab, index) => {
        // Only the selected tab can be reached with the Tab key; the arrow keys lead to the
        // others.
        const isSelected = index === tabs.index;
        return (
          <button
            // The order of the tabs never changes.
            // biome-ignore lint/suspicious/noArrayIndexKey: the place is the tab's identity
            key={index}
            id={tabs.tabId(index)}
            type="button"
            role="tab"
            aria-selected={isSelected}
            aria-controls={tabs.pageId(index)}
            tabIndex={isSelected ? 0 : -1}
            className={styles.tab}
            onClick={isSelected ? onReselect : () => tabs.select(index)}
          >
            {tab}
          </button>
        );
      })}
      <span ref={line} className={styles.line} />
    </div>
  );
}
