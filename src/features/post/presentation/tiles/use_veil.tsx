/*
 * Joins a post, the viewer's content filter and the set of uncovered posts of one place into a
 * veil state and a function that toggles it.
 */
import { contentFiltersProvider } from '@/features/profile/state/content_filters';
import { useBuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Place } from '@/shared/services/analytics/place';
import { useProviderRef, useWatch } from '@/state/react';
import { type FilterState, filterStateOf } from '../../domain/filter_state';
import type { Post } from '../../domain/post';
import { revealedPostsProvider } from '../../state/revealed_posts';
import { FilterSettingsGuideDialog } from '../dialogs/filter_settings_guide_dialog';

export interface PostVeil {
  readonly filterState: FilterState;
  readonly toggleVeil: () => void;
}

/** The veil of a post in one place, shared by its tile and the page reached by swiping. */
export function useVeil(post: Post, place: Place): PostVeil {
  const context = useBuildContext();
  const ref = useProviderRef();
  // Selects one boolean from the set, so uncovering another post in the same place leaves this
  // value as it was.
  const isRevealed = useWatch(revealedPostsProvider(place), (ids) => ids.has(post.pictureId));
  const toggleVeil = () => {
    const { isFilterEnabled } = ref.read(contentFiltersProvider);
    // While the filter is on, a tap uncovers nothing and leads to the dialog. The set itself is
    // emptied when the filter turns on.
    if (isFilterEnabled) showAppDialog(context, () => <FilterSettingsGuideDialog />);
    else ref.notifier(revealedPostsProvider(place)).toggle(post.pictureId);
  };
  return { filterState: filterStateOf(post, place, isRevealed), toggleVeil };
}
