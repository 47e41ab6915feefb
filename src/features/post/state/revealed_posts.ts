import { contentFiltersProvider } from '@/features/profile/state/content_filters';
import type { Place } from '@/shared/services/analytics/place';
import { family, Notifier, notifierProvider } from '@/state';

class RevealedPosts extends Notifier<ReadonlySet<string>> {
  override build(): ReadonlySet<string> {
    const stop = this.ref.listen(contentFiltersProvider, ({ isFilterEnabled }) => {
      if (isFilterEnabled) this.state = new Set();
    });
    this.ref.onDispose(stop);
    return new Set();
  }

  toggle(pictureId: string): void {
    const ids = new Set(this.state);
    if (!ids.delete(pictureId)) ids.add(pictureId);
    this.state = ids;
  }
}

/**
 * The picture ids of the sensitive posts that the viewer has uncovered in one place. Tiles can't
 * remember this themselves: a long list unmounts those out of view.
 */
export const revealedPostsProvider = family((_place: Place) =>
  notifierProvider(() => new RevealedPosts(), { name: 'revealedPostsProvider' }),
);
