import { generateHistoriesProvider } from '@/features/gen_common/history/state/generate_histories';
import { NSFWDialog } from '@/features/gen_common/prompt/presentation/nsfw_dialog';
import { generatedPictureProvider } from '@/features/gen_common/state/generated_picture';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { onAddPostStreamProvider, publishPostUpdate } from '@/features/post/state/post_bus';
import { userPostsProvider } from '@/features/post/state/user_posts';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import type { FirstPostRouteArgs } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { type PostAnswer, type PostDraft, postPicturePost } from '../data/post_picture_post';
import { countPost } from '../state/count_post';
import { postingGateProvider } from '../state/posting_gate';
import { confirmHashtags } from './confirm_hashtags';

/**
 * Publishes a picture. Undefined if that failed, after showing why. Calls `onAccepted` as soon as the
 * service has taken the post: the pause after that can outlast the client.
 */
export async function postPicture(
  context: BuildContext,
  ref: Ref,
  draft: PostDraft,
  onAccepted: () => void = () => {},
): Promise<FirstPostRouteArgs | undefined> {
  void GeneratePrefsDataSource.saveLastPromptPublicationRange(ref, draft.promptStatus);
  if (!(await confirmHashtags(context, ref, draft.hashtags))) return undefined;

  // Somebody may have left a slow attempt to correct the text.
  const key = `post ${draft.picture.pictureId}`;
  const requests = ref.read(requestsInFlightProvider);
  const answer = await ref.read(postingGateProvider).pass(() =>
    requests.sendInTurn(key, async (isLast) => {
      const answer = await orErrorScreen(context, postPicturePost(ref, draft));
      if (answer.kind !== 'published') return answer;
      if (isLast()) onAccepted();
      ref.notifier(generatedPictureProvider(draft.picture.pictureId)).published(draft.picture);
      await announce(ref, draft);
      return answer;
    }),
  );
  // A later attempt, with another text, will tell what came of both.
  if (answer && requests.has(key)) return undefined;
  // A refusal may mean that another device has published it.
  if (answer?.kind === 'published' || answer?.kind === 'refused') {
    ref.invalidate(generateHistoriesProvider);
    ref.invalidate(userPostsProvider(ref.read(myProfileNotifierProvider).username));
  }
  if (answer?.kind !== 'published') {
    if (context.expectsOutcome) showRefusal(context, ref, answer);
    return undefined;
  }
  return { dto: draft.picture, mission: answer.mission, inviteMission: answer.inviteMission };
}

async function announce(ref: Ref, { picture, caption, promptStatus }: PostDraft): Promise<void> {
  // If the post can't be fetched, the feeds only show it after their next load.
  const post = await ref.read(postRepositoryProvider).getPost(picture.pictureId);
  if (post.ok) {
    ref.read(onAddPostStreamProvider).emit(post.value);
    // An earlier attempt may have published it with another text.
    publishPostUpdate(ref, picture.pictureId, post.value);
  }
  ref.read(amplitudeServiceProvider).logEvent('postPicture', {
    'Has Caption': String(caption !== ''),
    'Is Edit': String(picture.isEdit),
    promptStatus: String(promptStatus),
  });
  countPost(ref);
}

function showRefusal(context: BuildContext, ref: Ref, answer: PostAnswer | undefined): void {
  const { errorOccurred, sensitiveTextBeforePost } = context.l10n;
  if (answer?.kind === 'sensitive') {
    showAppDialog(context, () => <NSFWDialog message={sensitiveTextBeforePost} />);
  } else {
    showToast(context, ref, errorOccurred, { type: 'error' });
  }
}
