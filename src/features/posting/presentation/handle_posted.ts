import { navigateAfterPost } from '@/features/gen_common/presentation/navigate_after_post';
import { hashtagProvider } from '@/features/gen_common/state/post_hashtag';
import type { BuildContext } from '@/router';
import { FirstPostRoute, type FirstPostRouteArgs } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { selectedHomeActiveTabStreamControllerProvider } from '../state/after_post';

/** Leaves the settings of a picture that was just published: goes home, or congratulates. */
export function handlePosted(
  context: BuildContext,
  ref: Ref,
  posted: FirstPostRouteArgs,
  hadPosts: boolean,
): void {
  const isFirst = GeneratePrefsDataSource.hasNotPostedYet(ref) && !hadPosts;
  GeneratePrefsDataSource.setHasNotPostedYet(ref, false);
  ref.notifier(hashtagProvider).set('');
  if (isFirst) {
    void GeneratePrefsDataSource.saveFirstPostUrl(ref, posted.dto.previewImageUrl);
    GeneratePrefsDataSource.setShouldShow2ndTutorial(ref, true);
  }
  if (!isFirst || !context.isCurrent) {
    goHomeWithPost(context, ref, posted);
    return;
  }
  ref.read(amplitudeServiceProvider).logEvent('viewCongratulations');
  void context.router.replace(FirstPostRoute(posted));
}

/**
 * The home tab then offers to share the picture, and shows the quests that it has completed. Whoever
 * has gone on to another page meanwhile stays there.
 */
export function goHomeWithPost(context: BuildContext, ref: Ref, posted: FirstPostRouteArgs): void {
  if (context.isCurrent) navigateAfterPost(context);
  else context.close();
  ref.read(selectedHomeActiveTabStreamControllerProvider).emit(posted);
}
