import { DeferredListeners } from '@/platform/listeners';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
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

/** Shows a bookmark everywhere at once, and in the end what the service has made of it. */
class UpdateGenThemeBookmarkUseCase {
  /** By theme id: whether it is saved once the last toggle on its way has ended. */
  readonly #settling = new Map<string, Promise<boolean>>();

  constructor(private readonly ref: Ref) {}

  async call(themeId: string, isSaved: boolean): Promise<DirectOutcome<boolean>> {
    const stream = this.ref.read(onUpdateGenThemeBookmarkStreamProvider);
    stream.emit({ themeId, isSaved, isSettled: false });

    // Toggles go one after another, or their answers could not tell how the last one has left it.
    const before = this.#settling.get(themeId) ?? Promise.resolve(!isSaved);
    const outcome = before.then(() => this.#toggle(themeId));
    const after = outcome.then(async (ended) => {
      if (ended.kind === 'answered') return ended.value;
      return (isOutcomeUnknown(ended) && (await this.#readAgain(themeId))) ?? before;
    });
    this.#settling.set(themeId, after);
    const isSavedNow = await after;
    if (this.#settling.get(themeId) === after) {
      this.#settling.delete(themeId);
      stream.emit({ themeId, isSaved: isSavedNow, isSettled: true });
    }
    return outcome;
  }

  async #readAgain(themeId: string): Promise<boolean | undefined> {
    const theme = await this.ref.read(genThemeRepositoryProvider).getTheme(themeId);
    return theme.ok ? theme.value.isSaved : undefined;
  }

  async #toggle(themeId: string): Promise<DirectOutcome<boolean>> {
    const outcome = await postThemeSave(this.ref, themeId);
    if (outcome.kind === 'answered' && outcome.value) {
      this.ref.read(amplitudeServiceProvider).logEvent('saveTheme');
    }
    return outcome;
  }
}

export const updateGenThemeBookmarkUseCaseProvider = provider(
  (ref) => new UpdateGenThemeBookmarkUseCase(ref),
  { name: 'updateGenThemeBookmarkUseCaseProvider', keepAlive: true },
);
