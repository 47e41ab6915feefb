import type { BuildContext } from '@/router';
import { CoachMark, type CoachMarkProps } from './coach_mark';

export interface ShownCoachMark {
  /** Settles when the mark is out of the screen. */
  close(): Promise<void>;
}

interface Options extends Omit<CoachMarkProps, 'onReady'> {
  /** Back ends the mark where this is given; elsewhere it waits for the mark's own buttons. */
  readonly onBack?: () => void;
}

/** Shows a mark while nothing lies over the page that it belongs to. Until then it waits. */
export function showCoachMark(context: BuildContext, { onBack, ...mark }: Options): ShownCoachMark {
  let leave: (() => Promise<unknown>) | undefined;
  let closing: Promise<void> | undefined;
  const ready = (move: typeof leave) => {
    leave = move;
  };
  const layer = context.overlay.insert(() => <CoachMark {...mark} onReady={ready} />, {
    onBack: () => {
      if (closing !== undefined) return false;
      onBack?.();
      return true;
    },
    backSteps: () => (closing === undefined ? 1 : 0),
    // One that leaves as a page opens is seen to leave.
    waits: () => closing === undefined && !context.isOnTop,
  });
  const close = async () => {
    await leave?.();
    layer.close();
  };
  return {
    close() {
      closing ??= close();
      return closing;
    },
  };
}
