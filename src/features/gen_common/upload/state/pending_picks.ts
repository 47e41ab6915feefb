import { family, type Ref, stateProvider } from '@/state';

/** How many picks of a screen's user are still being uploaded. An order would go out without them. */
export const pendingPicksProvider = family((_screen: object) =>
  stateProvider(() => 0, { name: 'pendingPicksProvider' }),
);

/** Runs what has to be done with a picked picture before an order can hold it. */
export async function asPendingPick<T>(
  ref: Ref,
  screen: object,
  work: () => Promise<T>,
): Promise<T> {
  const picks = pendingPicksProvider(screen);
  // The screen has no order button before it has a picture.
  const release = ref.listen(picks, () => {});
  ref.notifier(picks).update((count) => count + 1);
  try {
    return await work();
  } finally {
    ref.notifier(picks).update((count) => count - 1);
    release();
  }
}
