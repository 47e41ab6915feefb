import { DeferredListeners } from '@/platform/listeners';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { provider, type Ref } from '@/state';
import { genThemeRepositoryProvider } from '../data/gen_theme_repository';
import { postThemeSave } from '../data/theme_requests';
import type { GenThemeBookmarkParams } from '../domain/gen_theme';

interface BookmarkEvent extends GenThemeBookmarkParams {
  /** False for an optimistic change, true once the service has confirmed the state. */
  readonly isSettled: boolean;
}

export const onUpdateGenThemeBookmarkStreamProvider = provider(
  () => new DeferredListeners<BookmarkEvent>(),
  { name: 'onUpdateGenThemeBookmarkStreamProvider', keepAlive: 'device' },
);

/** Optimistic: publishes a bookmark at once, and then the state that the service has. */
export async function bookmarkTheme(
  ref: Ref,
  themeId: string,
  isSaved: boolean,
): Promise<Result<boolean>> {
  const stream = ref.read(onUpdateGenThemeBookmarkStreamProvider);
  const requests = ref.read(requestsInFlightProvider);
  const key = `bookmark ${themeId}`;
  stream.emit({ themeId, isSaved, isSettled: false });

  // One after another: the request toggles, so only the last answer has the final state.
  const outcome = await requests.sendInTurn(key, () =>
    makeOnce<boolean>(ref, {
      key: `${key} ${isSaved}`,
      send: () => postThemeSave(ref, themeId),
      async find() {
        const theme = valueOrThrow(await ref.read(genThemeRepositoryProvider).getTheme(themeId));
        return theme.isSaved === isSaved ? success(isSaved) : undefined;
      },
    }),
  );
  const settle = (isSavedNow: boolean) => {
    if (!requests.has(key)) stream.emit({ themeId, isSaved: isSavedNow, isSettled: true });
  };
  if (!outcome.ok) settle(!isSaved);
  whenMade(outcome, (isSavedNow) => {
    settle(isSavedNow);
    if (isSavedNow) ref.read(amplitudeServiceProvider).logEvent('saveTheme');
  });
  return outcome;
}
