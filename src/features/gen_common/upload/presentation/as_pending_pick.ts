import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { pendingPicksProvider } from '../state/pending_picks';

/** Counts a pick as pending, and as a part of the screen's form, while its upload runs. */
export async function asPendingPick<T>(
  context: BuildContext,
  ref: Ref,
  upload: () => Promise<T>,
): Promise<T> {
  const picks = pendingPicksProvider(context);
  // Keeps the count alive: before the first picture, the screen has no button that watches it.
  const release = ref.listen(picks, () => {});
  ref.notifier(picks).update((count) => count + 1);
  try {
    return await context.form.keepDuring(upload());
  } finally {
    ref.notifier(picks).update((count) => count - 1);
    release();
  }
}
