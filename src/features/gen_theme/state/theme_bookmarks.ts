import { DeferredListeners } from '@/platform/listeners';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import { RequestsInFlight } from '@/shared/network/requests_in_flight';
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

/** Optimistic: publishes a bookmark at once, and then the state that the service reports. */
class UpdateGenThemeBookmarkUseCase {
  readonly #toggles = new RequestsInFlight();
  /** By theme id, whether the theme was saved after the last completed request. */
  readonly #saved = new Map<string, boolean>();

  constructor(private readonly ref: Ref) {}

  async call(themeId: string, isSaved: boolean): Promise<DirectOutcome<boolean>> {
    const stream = this.ref.read(onUpdateGenThemeBookmarkStreamProvider);
    stream.emit({ themeId, isSaved, isSettled: false });

    if (!this.#toggles.has(themeId)) this.#saved.set(themeId, !isSaved);
    // One after another: the request toggles, so only the last answer has the final state.
    const outcome = await this.#toggles.sendInTurn(themeId, () => this.#toggle(themeId));
    if (!this.#toggles.has(themeId)) {
      stream.emit({ themeId, isSaved: this.#saved.get(themeId)!, isSettled: true });
    }
    return outcome;
  }

  async #toggle(themeId: string): Promise<DirectOutcome<boolean>> {
    const outcome = await postThemeSave(this.ref, themeId);
    if (outcome.kind === 'answered') {
      this.#saved.set(themeId, outcome.value);
      if (outcome.value) this.ref.read(amplitudeServiceProvider).logEvent('saveTheme');
    } else if (isOutcomeUnknown(outcome)) {
      const theme = await this.ref.read(genThemeRepositoryProvider).getTheme(themeId);
      if (theme.ok) this.#saved.set(themeId, theme.value.isSaved);
    }
    return outcome;
  }
}

export const updateGenThemeBookmarkUseCaseProvider = provider(
  (ref) => new UpdateGenThemeBookmarkUseCase(ref),
  { name: 'updateGenThemeBookmarkUseCaseProvider', keepAlive: true },
);
