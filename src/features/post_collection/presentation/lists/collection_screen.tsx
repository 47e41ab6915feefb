import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef } from '@/state/react';
import { postCollectionsProvider } from '../../state/post_collections';
import styles from '../list_page.module.css';
import { PostCollectionList } from './post_collection_list';

/** The signed-in person's collections. */
export function CollectionScreen() {
  const ref = useProviderRef();
  return (
    <AppPage
      head={<AppBar title={useL10n().collection} />}
      className={styles.page}
      onRefresh={() => ref.invalidate(postCollectionsProvider(undefined))}
    >
      <PostCollectionList />
    </AppPage>
  );
}
