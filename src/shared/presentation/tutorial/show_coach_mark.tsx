import type { BuildContext } from '@/router';
import { CoachMark, type CoachMarkProps } from './coach_mark';

export interface ShownCoachMark {
  /** Resolves when the mark is gone. */
  close(): Promise<void>;
}

interface Options extends Omit<CoachMarkProps, 'onReady'> {
  /** Called on Back. Without it, Back does nothing and the mark waits for its own buttons. */
  readonly onBack?: () => void;
}

/** Shows a mark while nothing covers its page. Until then it is hidden. */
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
    // A mark that is already closing stays visible when a page opens.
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
