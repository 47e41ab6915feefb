import { useBuildContext } from '@/router';
import { useTaps } from './use_taps';

/** What the row does may open a page or a dialog, which should not meet the sheet on its way out. */
const closingTime = 200;

/** The click handler of a row that closes its sheet and then acts. */
export function useSheetRow(onTap: () => void, onDoubleTap?: () => void): () => void {
  const context = useBuildContext();
  const closeThen = (act: () => void) => () => {
    // A sheet that is on its way out has had its answer.
    if (!context.mounted) return;
    context.close();
    setTimeout(act, closingTime);
  };
  return useTaps(closeThen(onTap), onDoubleTap && closeThen(onDoubleTap));
}
