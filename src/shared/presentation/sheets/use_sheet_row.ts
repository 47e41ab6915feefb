import { useBuildContext } from '@/router';
import { useTaps } from './use_taps';

/**
 * In milliseconds. The action may open a page or a dialog, which should not overlap the closing
 * sheet.
 */
const closingTime = 200;

/** The click handler of a row that closes its sheet and then acts. */
export function useSheetRow(onTap: () => void, onDoubleTap?: () => void): () => void {
  const context = useBuildContext();
  const closeThen = (act: () => void) => () => {
    // The sheet is already closing: another row was tapped.
    if (!context.mounted) return;
    context.close();
    context.router.app.actLater(act, closingTime);
  };
  return useTaps(closeThen(onTap), onDoubleTap && closeThen(onDoubleTap));
}
