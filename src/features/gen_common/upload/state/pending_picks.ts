import { family, type Ref, stateProvider } from '@/state';

/** How many picks of a screen are still being uploaded. A request sent now would lack them. */
export const pendingPicksProvider = family((_screen: object) =>
  stateProvider(() => 0, { name: 'pendingPicksProvider' }),
);

/** Counts a pick as pending while its upload runs. */
export async function asPendingPick<T>(
  ref: Ref,
  screen: object,
  work: () => Promise<T>,
): Promise<T> {
  const picks = pendingPicksProvider(screen);
  // Keeps the count alive: before the first picture, the screen has no button that watches it.
  const release = ref.listen(picks, () => {});
  ref.notifier(picks).update((count) => count + 1);
  try {
    return await work();
  } finally {
    ref.notifier(picks).update((count) => count - 1);
    release();
  }
}
