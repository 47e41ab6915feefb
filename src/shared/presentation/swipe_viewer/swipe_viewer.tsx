import {
  type KeyboardEvent,
  memo,
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useWatch } from '@/state/react';
import type { Point } from '../gestures/finger_speed';
import { watchDragDown } from '../gestures/watch_drag_down';
import { type SidewaysDrag, watchDragSideways } from '../gestures/watch_drag_sideways';
import { liftPage, type PageParts, putPageBack } from './lifted_page';
import styles from './swipe_viewer.module.css';
import { usePager } from './use_pager';

interface Props {
  /** Fixed above the pages: an `AppBar`. */
  readonly head: ReactNode;
  /** May grow while the viewer is open. */
  readonly count: number;
  readonly initialIndex: number;
  /** Renders a page, which has a `ScrollArea` of its own. */
  readonly renderPage: (index: number) => ReactNode;
  readonly onPageChanged?: (index: number) => void;
}

/** In pixels. A longer drag from the left edge goes back. */
const edgeDistance = 30;
/**
 * A drag down closes the page if it is longer than this share of the height, or faster than this.
 */
const closingShare = 0.15;
const closingSpeed = 0.6;
/** In milliseconds: the opening animation, after which the first neighbours are rendered. */
const openingTime = 320;

const keySteps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/**
 * A page that shows one item of a list at a time. A swipe turns to the neighbours, which are the
 * only others rendered. A drag down, or from the left edge, closes the page.
 */
export function SwipeViewer({ head, count, initialIndex, renderPage, onPageChanged }: Props) {
  const context = useBuildContext();
  const edgeShare = useWatch(abTestConfigProvider, (config) => config.postPopRatio / 100);
  const page = useRef<HTMLDivElement>(null);
  const shade = useRef<HTMLDivElement>(null);
  const card = useRef<HTMLDivElement>(null);
  const track = useRef<HTMLDivElement>(null);
  const { index, turn, grab } = usePager({ track, count, initialIndex, onPageChanged });
  const [built, buildNeighbours] = useBuiltPages(index, count);

  const beginSideways = useEffectEvent((parts: PageParts, [x]: Point): SidewaysDrag => {
    const { left, width } = parts.page.getBoundingClientRect();
    if (x - left >= width * edgeShare) {
      buildNeighbours();
      return grab();
    }
    return {
      move: (distance) => liftPage(parts, Math.max(0, distance), 0),
      end(distance) {
        // The iPhone's app also sends Back for this swipe. If the page was busy, that is heard only
        // now, and must still find this viewer.
        if (distance > edgeDistance) setTimeout(() => context.close());
        else void putPageBack(parts);
      },
    };
  });
  useEffect(() => {
    const parts = { page: page.current!, shade: shade.current!, card: card.current! };
    const stopSideways = watchDragSideways(parts.page, (start) => beginSideways(parts, start));
    const stopDown = watchDragDown(parts.page, {
      move: (distance) => liftPage(parts, 0, distance),
      end(distance, speed) {
        const isFar = distance > parts.page.clientHeight * closingShare;
        if (speed > closingSpeed || (isFar && speed > -closingSpeed / 2)) context.close();
        else void putPageBack(parts);
      },
    });
    return () => {
      stopSideways();
      stopDown();
    };
  }, [context]);

  const onKeyDown = ({ key, altKey, metaKey }: KeyboardEvent) => {
    const step = keySteps[key];
    // With these keys, the arrows are the browser's own Back and Forward.
    if (step !== undefined && !altKey && !metaKey) turn(step);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: hears the keys of whatever has the focus
    <div ref={page} className={styles.viewer} onKeyDown={onKeyDown}>
      <div ref={shade} className={styles.shade} />
      <div ref={card} className={styles.card}>
        {head}
        <main className={styles.pages}>
          <div ref={track} className={styles.track} tabIndex={-1}>
            {built.map((place) => (
              <div
                key={place}
                className={styles.page}
                style={{ translate: `${(place - index) * 100}%` }}
                inert={place !== index}
              >
                <Page index={place} renderPage={renderPage} />
              </div>
            ))}
          </div>
        </main>
      </div>
    </div>
  );
}

/** Turning the page renders none of them again. */
const Page = memo((props: Pick<Props, 'renderPage'> & { readonly index: number }) =>
  props.renderPage(props.index),
);

/** The current page, and its neighbours once no animation has to wait for them. */
function useBuiltPages(index: number, count: number): [readonly number[], () => void] {
  const [centre, setCentre] = useState<number>();
  const isOpening = centre === undefined;
  useEffect(() => {
    const build = () => startTransition(() => setCentre(index));
    const timer = setTimeout(build, isOpening ? openingTime : 0);
    return () => clearTimeout(timer);
  }, [index, isOpening]);
  const around = isOpening ? [] : [centre - 1, centre, centre + 1];
  const built = [...new Set([index, ...around])].filter((page) => page >= 0 && page < count);
  return [built.sort((a, b) => a - b), () => setCentre(index)];
}
