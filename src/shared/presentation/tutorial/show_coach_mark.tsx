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

export function showCoachMark(context: BuildContext, { onBack, ...mark }: Options): ShownCoachMark {
  let leave: (() => Promise<unknown>) | undefined;
  let closing: Promise<void> | undefined;
  const ready = (move: () => Promise<unknown>) => {
    leave = move;
  };
  const layer = context.overlay.insert(() => <CoachMark {...mark} onReady={ready} />, {
    onBack: () => {
      if (closing !== undefined) return false;
      onBack?.();
      return true;
    },
    backSteps: () => (closing === undefined ? 1 : 0),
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
