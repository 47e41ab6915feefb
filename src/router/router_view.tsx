import {
  type MouseEvent,
  type ReactNode,
  type RefObject,
  Suspense,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { inputMethodKey } from '@/shared/utils/input_method';
import type { AppRouter } from './app_router';
import { CurrentContext, CurrentPage } from './build_context';
import { FaultBoundary } from './fault_boundary';
import { PageVisibility, usePageIsVisible } from './page_visibility';
import styles from './router_view.module.css';
import type { ModalEntry, PageEntry, StackEntry } from './stack_entry';
import type { StackRouter } from './stack_router';
import type { TabsRouter } from './tabs_router';
import { type LayerTransition, moveLayer } from './transitions';
import { useObservable } from './use_observable';
import { WaitingPage } from './waiting_page';

/** Renders all of a router: its pages, and above them the floating layers. */
export function RouterView({ router }: { router: AppRouter }) {
  const overlay = useObservable(router.overlay);
  // A layer that handles Back before all pages, like the enlarged floating window, covers them too.
  const isBehind = useSyncExternalStore(router.subscribe, () => overlay.backSteps > 0);
  useSyncExternalStore(router.subscribe, () => overlay.shown.map(({ id }) => id).join());
  const covering = overlay.shown.findLastIndex((entry) => entry.backSteps?.());
  return (
    <div className={styles.stack}>
      <StackView stack={router.root} isBehind={isBehind} />
      {overlay.shown.map((entry, index) => (
        <CurrentContext key={entry.id} value={entry.context}>
          <div className={styles.floating} inert={index < covering}>
            <FaultBoundary>{entry.render()}</FaultBoundary>
          </div>
        </CurrentContext>
      ))}
    </div>
  );
}

interface StackViewProps {
  readonly stack: StackRouter;
  /** Whether something outside the stack covers it. */
  readonly isBehind?: boolean;
}

function StackView({ stack, isBehind = false }: StackViewProps) {
  const { entries, isMoving } = useObservable(stack);
  const top = entries.findLastIndex((entry) => entry.phase !== 'leaving');
  const opaque = entries.findLastIndex((entry) => entry.kind === 'page' && entry.phase === 'shown');
  return (
    <>
      {entries.map((entry, index) => {
        const place = {
          isOnTop: index === top && !isBehind,
          isCovered: index < opaque,
          isHeld: entry.context.isHeld,
        };
        const isInert = !place.isOnTop && (isBehind || !isUnderFlight(entry, entries[index + 1]));
        return entry.kind === 'page' ? (
          <PageLayer key={entry.id} entry={entry} stack={stack} {...place} isInert={isInert} />
        ) : (
          <ModalLayer key={entry.id} entry={entry} stack={stack} {...place} />
        );
      })}
      {isMoving && <Shield />}
    </>
  );
}

/** `inert` restyles the whole page, so a page below a flight gets it only once it is covered. */
function isUnderFlight(entry: StackEntry, above: StackEntry | undefined): boolean {
  if (entry.phase === 'leaving' || above?.kind !== 'page') return false;
  return above.transition === 'flight' && above.phase === 'entering';
}

/** Catches the second tap of a double tap, which would hit what has just appeared there. */
function Shield() {
  // Keeps the focus where it is.
  const keepFocus = (event: MouseEvent) => event.preventDefault();
  return <div className={styles.shield} onMouseDown={keepFocus} aria-hidden="true" />;
}

/** Renders the tabs that were opened so far: the others cost nothing. */
export function TabsView({ tabs }: { tabs: TabsRouter }) {
  useObservable(tabs);
  return tabs.tabs.map(({ definition, stack }, index) => {
    const isActive = index === tabs.activeIndex;
    return (
      stack && (
        <TabLayer key={definition.name} isActive={isActive}>
          <StackView stack={stack} />
        </TabLayer>
      )
    );
  });
}

function TabLayer(props: { isActive: boolean; children: ReactNode }) {
  const layer = useRef<HTMLDivElement>(null);
  const wasActive = useRef(props.isActive);
  useLayoutEffect(() => {
    if (props.isActive && !wasActive.current) void moveLayer(layer.current, 'tab', 'entering');
    wasActive.current = props.isActive;
  }, [props.isActive]);
  const isVisible = usePageIsVisible() && props.isActive;
  return (
    <PageVisibility value={isVisible}>
      <div
        ref={layer}
        className={`${styles.layer} ${props.isActive ? '' : styles.covered}`}
        inert={!props.isActive}
      >
        {props.children}
      </div>
    </PageVisibility>
  );
}

interface LayerProps<E extends StackEntry> {
  readonly entry: E;
  readonly stack: StackRouter;
  readonly isOnTop: boolean;
  readonly isCovered: boolean;
  readonly isHeld: boolean;
}

function PageLayer(props: LayerProps<PageEntry> & { readonly isInert: boolean }) {
  const { entry, stack, isOnTop, isCovered, isHeld, isInert } = props;
  const layer = useRef<HTMLDivElement>(null);
  const { refusesBack } = entry.context;
  useMovement(layer, entry, stack, entry.transition);
  useOnlyWaysOut(layer, isHeld && !refusesBack);
  const isVisible = usePageIsVisible() && !isCovered;
  const { Page, route } = entry;
  // The same element each time, so that a change of the stack doesn't render the page again.
  const page = useMemo(() => <Page {...(route.args as object)} />, [Page, route]);
  return (
    <CurrentPage value={entry.life}>
      <CurrentContext value={entry.context}>
        <PageVisibility value={isVisible}>
          <div
            ref={layer}
            className={`${styles.layer} ${styles.page} ${isCovered ? styles.covered : ''}`}
            inert={isInert || refusesBack}
            tabIndex={-1}
            data-route={route.name}
          >
            <FaultBoundary load={() => stack.reload(entry)}>
              <Suspense fallback={<WaitingPage />}>
                {page}
                <PageFocus layer={layer} takesInput={isOnTop && !isHeld} />
              </Suspense>
            </FaultBoundary>
            {isHeld && <HeldSign />}
          </div>
        </PageVisibility>
      </CurrentContext>
    </CurrentPage>
  );
}

/** Drawn after a moment, unless a busy button in the layer already shows that it is held. */
function HeldSign() {
  return (
    <div className={styles.held}>
      <AppCircularProgressIndicator radius={16} />
    </div>
  );
}

/** Leaves nothing of a held page or dialog usable but what closes it. */
function useOnlyWaysOut(layer: RefObject<HTMLDivElement | null>, isOn: boolean): void {
  useLayoutEffect(() => {
    const { current } = layer;
    if (!isOn || current === null) return;
    const waysOut = [...current.querySelectorAll('[data-way-out]')];
    const others = allBut(waysOut, current).filter(({ inert }) => !inert);
    for (const other of others) other.inert = true;
    return () => {
      for (const other of others) other.inert = false;
    };
  }, [isOn, layer]);
}

/** The largest elements inside the layer that contain none of these. */
function allBut(these: readonly Element[], layer: Element): HTMLElement[] {
  return [...layer.children].flatMap((child) => {
    if (these.includes(child)) return [];
    const isAround = these.some((one) => child.contains(one));
    return isAround ? allBut(these, child) : [child as HTMLElement];
  });
}

/** Inside the page's `Suspense`, so that a page that loads late gets the focus once it is there. */
function PageFocus(props: { layer: RefObject<HTMLDivElement | null>; takesInput: boolean }) {
  useFocus(props.layer, props.takesInput);
  return null;
}

function ModalLayer({ entry, stack, isOnTop, isCovered, isHeld }: LayerProps<ModalEntry>) {
  const layer = useRef<HTMLDivElement>(null);
  const { barrierColor, barrierDismissible = true, placement = 'center', label } = entry.options;
  const { refusesBack } = entry.context;
  const mayClose = entry.options.backCloses !== false;
  const isThere = entry.phase === 'entering' && entry.options.appearsAtOnce;
  useMovement(layer, entry, stack, isThere ? 'none' : placement === 'bottom' ? 'sheet' : 'dialog');
  useFocus(layer, isOnTop && !isHeld);
  useOnlyWaysOut(layer, isHeld && !refusesBack);
  return (
    <CurrentContext value={entry.context}>
      <div
        ref={layer}
        className={`${styles.layer} ${styles.modal} ${placement === 'center' ? '' : styles[placement]} ${isCovered ? styles.covered : ''}`}
        inert={!isOnTop || refusesBack}
        data-phase={entry.phase}
        role="dialog"
        aria-modal="true"
        onKeyDown={(event) => {
          if (event.key !== 'Escape' || !mayClose) return;
          if (event.nativeEvent.isComposing || event.keyCode === inputMethodKey) return;
          const { target } = event;
          // What was written there would be lost with the layer.
          if (target instanceof HTMLTextAreaElement && target.value !== '') leave(target);
          else entry.context.close();
        }}
        aria-label={label}
        tabIndex={-1}
      >
        <div
          className={styles.barrier}
          data-barrier
          data-way-out
          style={barrierColor === undefined ? undefined : { background: barrierColor }}
          // A held dialog may have no other way out, and not every device has a Back.
          onClick={
            barrierDismissible || (isHeld && mayClose) ? () => entry.context.close() : undefined
          }
          aria-hidden="true"
        />
        <div className={styles.body}>
          <FaultBoundary>{entry.render()}</FaultBoundary>
        </div>
        {isHeld && <HeldSign />}
      </div>
    </CurrentContext>
  );
}

function useMovement(
  layer: RefObject<HTMLDivElement | null>,
  entry: StackEntry,
  stack: StackRouter,
  transition: LayerTransition,
): void {
  const { id, phase } = entry;
  useLayoutEffect(() => {
    if (phase === 'shown') return;
    const isUnder = stack.entries.findLast((other) => other.phase !== 'leaving');
    const isReplaced =
      phase === 'leaving' &&
      isUnder?.phase === 'entering' &&
      stack.entries.indexOf(isUnder) > stack.entries.findIndex((other) => other.id === id);
    // A replaced page stays below the new one, and is removed when that has arrived.
    if (isReplaced) return;
    const movement = moveLayer(layer.current, transition, phase);
    let isCurrent = true;
    void movement.then(() => isCurrent && stack.settled(id));
    return () => {
      isCurrent = false;
    };
  }, [phase, id, stack, transition, layer]);
}

/**
 * The top layer has the focus. A layer that takes input again, because what covered it has closed or
 * its change has been answered, focuses what had the focus before.
 */
function useFocus(layer: RefObject<HTMLDivElement | null>, takesInput: boolean): void {
  const last = useRef<HTMLElement | null>(null);
  useEffect(() => {
    const element = layer.current;
    if (!takesInput || element === null) return;
    if (!element.contains(document.activeElement)) {
      // A screen reader then announces a new page by its name.
      const heading = element.querySelector('h1');
      if (heading) heading.tabIndex = -1;
      [last.current, heading, element].some(takesFocus);
    }
    const remember = (event: FocusEvent) => {
      last.current = event.target as HTMLElement;
    };
    element.addEventListener('focusin', remember);
    return () => element.removeEventListener('focusin', remember);
  }, [takesInput, layer]);
}

/** The form keeps the focus: a reply, for instance, is one only as long as its form has it. */
function leave(field: HTMLElement): void {
  const place = field.parentElement!;
  place.tabIndex = -1;
  takesFocus(place);
}

function takesFocus(element: HTMLElement | null): boolean {
  element?.focus({ preventScroll: true });
  return element !== null && element === document.activeElement;
}
