/*
 * Loads a collection by its id and shows its head, its posts and a bar at the bottom, or else a
 * spinner or an error with a reload button. The page watches the posts as well, but selects
 * nothing from them, so that they start loading before there is a list to show them. The parts
 * below receive the loaded collection along with the route's arguments and read the viewer's role
 * from it. If the collection is deleted while the page is open, the page closes itself.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { useCallback, useState } from 'react';
import type { Post } from '@/features/post/domain/post';
import { PostMasonry } from '@/features/post/presentation/lists/post_masonry';
import { canAddPosts } from '@/features/post_collection/domain/collector_role';
import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import { collectionChangesProvider } from '@/features/post_collection/state/collection_bus';
import { postCollectionDetailProvider } from '@/features/post_collection/state/post_collections';
import { useBuildContext } from '@/router';
import { LikedPostsRoute, type PostCollectionDetailsRouteArgs } from '@/router/routes';
import { useNewAttempt } from '@/shared/hooks/use_new_attempt';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { Centered } from '@/shared/presentation/layout/centered';
import { FloatingBar } from '@/shared/presentation/layout/floating_bar';
import { useProviderRef, useWatch } from '@/state/react';
import { postCollectionPostsProvider } from '../state/collection_posts';
import { CollectionHead } from './collection_head';
import { showCollectionMenu } from './collection_menu';
import { showPostCollectionPostMenuBottomSheet } from './collection_post_menu';
import { InvitationCard } from './invitation_card';
import styles from './post_collection_details_page.module.css';

/**
 * Only for parts that are rendered once the details are there, so they needn't handle a missing
 * collection.
 */
interface LoadedProps extends PostCollectionDetailsRouteArgs {
  readonly postCollection: PostCollection;
}

/** A collection and its posts. Invitations also open this page. */
export function PostCollectionDetailsPage(props: PostCollectionDetailsRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const detail = postCollectionDetailProvider(props.postCollectionId);
  // The value is tested before the kind when rendering, so the error view appears only if there is
  // no collection to show.
  const { kind, value: postCollection } = useWatch(detail);
  useNewAttempt(detail);
  useStream(collectionChangesProvider, (change) => {
    // The stream also carries changes to other collections, so without the comparison of ids any
    // deletion would close this page.
    if (change.kind === 'deleted' && change.id === props.postCollectionId) context.close();
  });
  // Loads the posts in parallel with the details.
  useWatch(postCollectionPostsProvider(props.postCollectionId), () => undefined);
  // The menu's actions depend on the role in the details, so there is no button until these are
  // loaded.
  const menu = postCollection && (
    <AppIconButton
      icon={<DotsThreeIcon weight="bold" />}
      label={l10n.menu}
      onPressed={() => showCollectionMenu(context, ref, postCollection)}
    />
  );
  return (
    <AppPage head={<AppBar actions={menu} />} className={styles.page}>
      {postCollection ? (
        <>
          <CollectionHead postCollection={postCollection} />
          <Posts {...props} postCollection={postCollection} />
          <BottomBar {...props} postCollection={postCollection} />
        </>
      ) : (
        <Centered>
          {kind === 'error' ? (
            <AppErrorReloadWidget
              message={l10n.errorOccurred}
              onReload={() => ref.invalidate(detail)}
            />
          ) : (
            <AppCircularProgressIndicator />
          )}
        </Centered>
      )}
    </AppPage>
  );
}

function Posts({ postCollectionId, postCollection }: LoadedProps) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // Keeps the same function between renders until the collection changes, so the list isn't handed
  // a new onMenu each time. The collection must stay in the dependencies, or the menu would go by
  // an outdated role.
  const showMenu = useCallback(
    (post: Post, isVeiled: boolean) =>
      showPostCollectionPostMenuBottomSheet(context, ref, postCollection, post, isVeiled),
    [context, ref, postCollection],
  );
  // The same id as in the page's early watch, so this picks up the load already under way instead
  // of starting another.
  const feed = postCollectionPostsProvider(postCollectionId);
  return (
    <PostMasonry
      feed={feed}
      place="postCollection"
      onMenu={showMenu}
      empty={null}
      swipesThroughAll
    />
  );
}

/**
 * Shows the invitation, the button to add posts or nothing, in this order of precedence. An open
 * invitation by link hides the button even from a person whose role allows adding posts.
 */
function BottomBar({ postCollectionId, invitationLinkId, isInvited, postCollection }: LoadedProps) {
  const { myRole } = postCollection;
  const { router } = useBuildContext();
  const l10n = useL10n();
  // The route's arguments don't change on joining. For an invitation by link, hasInvitation would
  // therefore stay true and the card would never go away without this flag.
  const [hasJoined, setJoined] = useState(false);
  // A link counts whatever the role is. An invitation by name counts only while the role is
  // 'inviting': with isInvited true and any other role, there is no card.
  const hasInvitation = invitationLinkId !== undefined || (isInvited && myRole === 'inviting');
  if (hasInvitation && !hasJoined) {
    return (
      <FloatingBar>
        <InvitationCard
          {...{ postCollectionId, invitationLinkId }}
          onJoined={() => setJoined(true)}
        />
      </FloatingBar>
    );
  }
  // Joining only removes the card. The button still needs a role that allows adding posts, so the
  // bar may be empty until the details show the new role.
  if (!canAddPosts(myRole)) return null;
  return (
    <FloatingBar>
      <AppElevatedButton
        width="100%"
        text={l10n.buttonAddPostToCollection}
        onPressed={() => void router.push(LikedPostsRoute({ postCollectionId }))}
      />
    </FloatingBar>
  );
}
