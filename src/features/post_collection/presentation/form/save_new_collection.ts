import type { BuildContext } from '@/router';
import { whenMade } from '@/shared/network/make_once';
import { appAsyncAction, tellFailure } from '@/shared/presentation/app_async_action';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import type { CollectionTexts } from '../../domain/post_collection';
import { addPostToCollection, postCollectionsWhenAddPostProvider } from '../../state/adding_posts';
import { createPostCollection } from '../../state/post_collections';

interface NewCollection {
  readonly texts: CollectionTexts;
  /** The people to invite. */
  readonly usernames: readonly string[];
  /** The post to start with. */
  readonly pictureId: string | undefined;
}

/**
 * Creates a collection and closes its page, unless something was written there since. The post is
 * added even if the page was left before.
 */
export async function saveNewCollection(
  context: BuildContext,
  ref: Ref,
  { texts, usernames, pictureId }: NewCollection,
): Promise<void> {
  const accept = context.form.markSent();
  const creation = createPostCollection(ref, texts, usernames);
  await appAsyncAction(context, ref, creation, {
    successMessage: context.l10n.successCreatePostCollection,
    onSuccess() {
      ref.read(amplitudeServiceProvider).logEvent('createPostCollection');
      if (accept()) context.close();
    },
  });
  if (pictureId === undefined) return;
  whenMade(await creation, async ({ postCollectionId }) => {
    const added = await addPostToCollection(ref, postCollectionId, pictureId);
    ref.invalidate(postCollectionsWhenAddPostProvider(pictureId));
    await tellFailure(context, ref, added);
  });
}
