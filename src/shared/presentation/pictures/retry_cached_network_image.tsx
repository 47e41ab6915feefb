/*
 * Shows a picture through three phases: loading with a ring, shown, or failed with a retry button.
 * The phase is stored with the attempt and address it belongs to, so a retry or a new address
 * starts over without any reset. Retries come from three sides: once per address when the failed
 * picture is in view, after a reconnect, and from the button. They all raise the attempt, which
 * replaces the image element and makes the browser ask again.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import {
  type CSSProperties,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { onReconnect } from '@/platform/app_life';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isPreloaded, usePresentAddress } from '@/shared/services/global_cache_manager';
import type { Length } from '@/shared/themes/scale';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import styles from './retry_cached_network_image.module.css';

export interface NetworkImageProps {
  readonly url: string;
  /** The side of the square placeholder, shown while the picture loads and after an error. */
  readonly size: Length;
  readonly fit?: CSSProperties['objectFit'];
  readonly alignment?: CSSProperties['objectPosition'];
  /** Describes the picture. Without it the picture is decorative. */
  readonly alt?: string;
}

type Phase = 'loading' | 'shown' | 'failed';

/** A picture from the web. It fills its parent, and shows a retry button after an error. */
export function RetryCachedNetworkImage(props: NetworkImageProps) {
  const { url, size, fit, alignment, alt = '' } = props;
  const address = usePresentAddress(url);
  const [attempt, setAttempt] = useState(0);
  // The address that has used up its automatic retry. It is a ref because a change needs no new
  // drawing.
  const retriedItself = useRef<string>(undefined);
  const key = `${attempt} ${address}`;
  const [reached, setReached] = useState<{ key: string; phase: Phase }>();
  // A phase reached under another key is ignored. After a failure under "0 a.png", a retry makes
  // the key "1 a.png", so the picture counts as loading again in the same render.
  const phase = reached?.key === key ? reached.phase : firstPhaseOf(address);

  const retry = () => setAttempt(attempt + 1);
  const retryOnce = () => {
    // Without this limit, a broken picture in view would fail, be seen and be requested again
    // without end.
    if (retriedItself.current === address) return;
    retriedItself.current = address;
    retry();
  };
  // A picture in the browser's memory is complete before the first paint.
  const look = (image: HTMLImageElement | null) => {
    // This runs again after each render, as the function is a new one each time; the check of the
    // phase keeps it from setting the state over and over. A broken picture is complete too, but
    // has no width.
    if (phase === 'loading' && image?.complete && image.naturalWidth > 0) {
      setReached({ key, phase: 'shown' });
    }
  };
  const settle = (settled: Phase) => (event: SyntheticEvent<HTMLImageElement>) => {
    // Only a picture that arrives by its load event fades in; one found complete appears at once.
    // The call is skipped where elements have no animate method.
    if (settled === 'shown') event.currentTarget.animate?.({ opacity: [0, 1] }, 200);
    setReached({ key, phase: settled });
  };

  return (
    <span className={styles.frame}>
      {phase !== 'failed' && (
        <img
          key={attempt}
          ref={look}
          className={phase === 'shown' ? styles.picture : styles.coming}
          loading={phase === 'loading' ? 'lazy' : undefined}
          src={address}
          alt={alt}
          decoding="async"
          draggable={false}
          style={{ objectFit: fit, objectPosition: alignment }}
          onLoad={phase === 'loading' ? settle('shown') : undefined}
          onError={settle('failed')}
        />
      )}
      {phase === 'loading' && <WaitingView size={size} />}
      {phase === 'failed' && (
        <FailureView key={attempt} size={size} onSeen={retryOnce} onRetry={retry} />
      )}
    </span>
  );
}

function firstPhaseOf(address: string): Phase {
  if (address === '') return 'failed';
  // A preloaded picture skips the ring, the lazy loading and the fade, but an error can still turn
  // it to failed.
  return isPreloaded(address) ? 'shown' : 'loading';
}

/** Its ring turns only in view, as each turning ring costs time in every frame. */
function WaitingView({ size }: Pick<NetworkImageProps, 'size'>) {
  // Stays false until the observer's first report, which comes soon after it starts to observe,
  // also for an element already in view.
  const [isInView, setIsInView] = useState(false);
  const view = useView(setIsInView);
  return (
    <span
      ref={view}
      className={isInView ? styles.waiting : styles.still}
      style={{ width: size, height: size }}
    >
      <AppCircularProgressIndicator radius={18} strokeWidth={5} trackColor="#9e9e9e" />
    </span>
  );
}

interface FailureProps {
  readonly size: Length;
  readonly onSeen: () => void;
  readonly onRetry: () => void;
}

function FailureView({ size, onSeen, onRetry }: FailureProps) {
  const l10n = useL10n();
  const view = useView((isInView) => isInView && onSeen());
  // The effect below subscribes once per mount, yet has to call the retry of the latest render,
  // which knows the current attempt.
  const retry = useEffectEvent(onRetry);
  // The result of onReconnect is handed to React as the cleanup that ends the subscription.
  useEffect(() => onReconnect(() => retry()), []);
  const press = (event: SyntheticEvent) => {
    // The picture may stand in a tile that is itself a button, and a retry must not press the tile
    // too.
    event.stopPropagation();
    event.preventDefault();
    onRetry();
  };
  return (
    <span ref={view} className={styles.failed} style={{ width: size, height: size }}>
      {/* biome-ignore lint/a11y/useSemanticElements: pictures stand in tiles that are buttons */}
      <span
        role="button"
        tabIndex={0}
        className={styles.retry}
        aria-label={l10n.reload}
        onClick={press}
        onKeyDown={(event) => {
          // A span gets no click from the keyboard, unlike a real button, so both keys are handled
          // here.
          if (event.key === 'Enter' || event.key === ' ') press(event);
        }}
      >
        <ArrowClockwiseIcon />
      </span>
    </span>
  );
}

/** For an element that tells when it comes into view or leaves it. */
function useView(onChange: (isInView: boolean) => void) {
  const element = useRef<HTMLSpanElement>(null);
  const change = useEffectEvent(onChange);
  useEffect(() => {
    // One report may hold several changes, oldest first, so the last one tells the present state.
    const observer = new IntersectionObserver((entries) => change(entries.at(-1)!.isIntersecting));
    // The ref is set before effects run, provided that the caller puts it on an element in its
    // first render.
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, []);
  return element;
}
