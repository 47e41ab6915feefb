import { EnvelopeSimpleOpenIcon } from '@phosphor-icons/react/dist/csr/EnvelopeSimpleOpen';
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { useMemo } from 'react';
import { useBuildContext } from '@/router';
import {
  CreatePostCollectionRoute,
  InvitedCollectionListRoute,
  PostCollectionDetailsRoute,
} from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { PagedGrid } from '@/shared/presentation/lists/paged_grid';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { useProviderRef, useWatch } from '@/state/react';
import type { PostCollection } from '../../domain/post_collection';
import { postCollectionsProvider } from '../../state/post_collections';
import { DefaultStackedImages, StackedImages } from '../stacked_images';
import styles from './post_collection_list.module.css';

const addTile = { contentId: '+' };

/** Somebody's collections, inside a ScrollArea. Without a name, one's own and a tile to add one. */
export function PostCollectionList({ username }: { readonly username?: string | undefined }) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const isOwn = username === undefined;
  const provider = postCollectionsProvider(username);
  const list = useWatch(provider);
  const items = useMemo(() => (isOwn ? [addTile, ...list.items] : list.items), [isOwn, list.items]);
  if (!isOwn && isItemEmpty(list)) {
    return <EmptyNotice icon={<ImagesIcon />} text={l10n.noCollections} />;
  }
  return (
    <div className={styles.list}>
      <PagedGrid
        columns={2}
        value={{ ...list, items }}
        onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
        renderItem={renderTile}
      />
    </div>
  );
}

const renderTile = (item: PostCollection | typeof addTile) =>
  'postCollectionId' in item ? <CollectionTile collection={item} /> : <AddTile />;

function CollectionTile({ collection }: { readonly collection: PostCollection }) {
  const { postCollectionId, name, latestPostImageUrls } = collection;
  const { router } = useBuildContext();
  const l10n = useL10n();
  return (
    <button
      type="button"
      className={styles.tile}
      aria-label={name ? undefined : l10n.collection}
      onClick={() => void router.push(PostCollectionDetailsRoute({ postCollectionId }))}
    >
      <StackedImages size="100%" imageUrls={latestPostImageUrls} />
      <span className={styles.name}>{name}</span>
    </button>
  );
}

function AddTile() {
  const context = useBuildContext();
  const l10n = useL10n();
  const offerWays = () =>
    showAppListBottomSheet(context, [
      {
        icon: <PlusIcon />,
        label: l10n.buttonCreateCollection,
        onTap: () => void context.push(CreatePostCollectionRoute()),
      },
      {
        icon: <EnvelopeSimpleOpenIcon />,
        label: l10n.buttonJoinInvitedCollection,
        onTap: () => void context.push(InvitedCollectionListRoute),
      },
    ]);
  return (
    <button type="button" className={styles.tile} onClick={offerWays}>
      <DefaultStackedImages size="100%">
        <span className={styles.plus}>
          <PlusIcon weight="bold" />
        </span>
        <span className={styles.invitation}>{l10n.addCollection}</span>
      </DefaultStackedImages>
    </button>
  );
}
