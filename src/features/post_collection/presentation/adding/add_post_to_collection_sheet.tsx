/*
 * Shows a bottom sheet in which a collection is picked for one post. The sheet watches a paged
 * list of collections kept for that post, and a press on a row adds the post through addAndClose,
 * which closes the sheet on success. A collection that already holds the post only gives a
 * warning. The button above the list leads to the page for a new collection and takes the post's
 * id along.
 */
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { type BuildContext, useBuildContext } from '@/router';
import { CreatePostCollectionRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import type { PostCollectionWhenAddPost } from '../../domain/post_collection';
import { postCollectionsWhenAddPostProvider } from '../../state/adding_posts';
import sheetStyles from '../collection_sheet.module.css';
import { DefaultStackedImages, StackedImages } from '../stacked_images';
import { addAndClose } from './add_and_close';
import styles from './add_post_to_collection_sheet.module.css';

interface Props {
  readonly pictureId: string;
}

/**
 * Computed once when the module loads and shared by the rows.
 */
const thumbnailSize = s(64);

/** Lists the person's collections, and a new one, to add a post to. */
export function showAddPostToCollectionBottomSheet(context: BuildContext, pictureId: string): void {
  // The sheet's content is built by a function, and its hooks run inside the sheet, so
  // useBuildContext there gives the sheet's own context rather than the one passed in here.
  showAppBottomSheet(context, () => <AddPostToCollectionSheet pictureId={pictureId} />, {
    label: context.l10n.collectionToBeAdded,
    className: sheetStyles.sheet,
  });
}

function AddPostToCollectionSheet({ pictureId }: Props) {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The provider is chosen by post, because isAlreadyAdded depends on it. Watching, fetching and
  // refreshing must use this same provider, or the list shown would not be the one that changes.
  const provider = postCollectionsWhenAddPostProvider(pictureId);
  // The button for a new collection stands outside PagedList, so it doesn't depend on whether the
  // list is loading, empty or failed. Its press pushes a route without closing the sheet.
  return (
    <>
      <SheetHead title={l10n.collectionToBeAdded} />
      <ScrollArea className={sheetStyles.body}>
        <button
          type="button"
          className={styles.create}
          onClick={() => void router.push(CreatePostCollectionRoute({ pictureId }))}
        >
          <DefaultStackedImages size={s(48)}>
            <PlusIcon weight="bold" className={styles.plus} />
          </DefaultStackedImages>
          <span className={styles.name}>{l10n.createNewCollection}</span>
        </button>
        <PagedList
          value={useWatch(provider)}
          onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
          onReload={() => ref.notifier(provider).refresh()}
          renderItem={(collection) => <CollectionRow {...{ collection, pictureId }} />}
          estimatedHeight={80}
        />
      </ScrollArea>
    </>
  );
}

function CollectionRow(props: Props & { readonly collection: PostCollectionWhenAddPost }) {
  const { postCollectionId, name, latestPostImageUrls, isAlreadyAdded } = props.collection;
  // This context is what addAndClose closes, so it has to be taken inside the sheet.
  const sheet = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // A row with isAlreadyAdded true shows the warning, sends nothing and leaves the sheet open.
  // Otherwise the promise of addAndClose is returned, which lets useBusyAction follow the request
  // until it ends.
  const { isBusy, run } = useBusyAction(() =>
    isAlreadyAdded
      ? showToast(sheet, ref, l10n.alreadyAddedToCollection, { type: 'warning' })
      : addAndClose(sheet, ref, postCollectionId, props.pictureId),
  );
  // aria-disabled, unlike disabled, keeps the focus on the button but doesn't stop clicks. A press
  // during a request therefore still reaches run.
  return (
    <button type="button" className={styles.row} aria-disabled={isBusy} onClick={run}>
      <StackedImages size={thumbnailSize} imageUrls={latestPostImageUrls} />
      <span className={styles.texts}>
        <span className={styles.name}>{name}</span>
        {isAlreadyAdded && <span className={styles.note}>{l10n.alreadyAddedToCollection}</span>}
      </span>
    </button>
  );
}
