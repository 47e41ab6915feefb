/*
 * Shows the paged list of a collection's people, each with a button that names their role. Whether
 * that button does something depends on two roles: the viewer's, which comes with the route, and
 * that of the person in the row. Where both allow it, a press opens the sheet for changing the
 * role or removing the person. The list itself comes from a provider chosen by the collection's
 * id.
 */
import { useBuildContext } from '@/router';
import type { PostCollectionCollectorListRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useProviderRef, useWatch } from '@/state/react';
import { canManageCollectors, isPrivilegeEditable, roleLabel } from '../../domain/collector_role';
import type { PostCollectionCollector } from '../../domain/post_collection';
import { postCollectionCoCollectorListProvider } from '../../state/collectors';
import styles from '../list_page.module.css';
import { PostCollectionCoCollectorListItem } from './co_collector_list_item';
import { showEditCoCollectorPrivilegeBottomSheet } from './privilege_sheet';

/** All collectors with their roles, which those who manage the collection can change. */
export function PostCollectionCollectorListPage(props: PostCollectionCollectorListRouteArgs) {
  // The viewer's role is taken from the route's arguments, not looked up among the listed
  // collectors.
  const { postCollectionId, myRole } = props.postCollection;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const provider = postCollectionCoCollectorListProvider(postCollectionId);
  // Decides both the title and whether rows can be edited, so a viewer who can't manage gets a
  // plain list.
  const isManager = canManageCollectors(myRole);

  const renderRow = (collector: PostCollectionCollector) => {
    const edit = () =>
      showEditCoCollectorPrivilegeBottomSheet(context, postCollectionId, collector);
    // The label is shown in any case, but without onPressed it has no action. A coOwner can press
    // it for a curator or somebody invited, not for the owner; a curator can press it for nobody.
    return (
      <PostCollectionCoCollectorListItem collector={collector}>
        <AsyncTextButton
          child={roleLabel(collector.role, l10n)}
          onPressed={isManager && isPrivilegeEditable(collector.role) ? edit : undefined}
        />
      </PostCollectionCoCollectorListItem>
    );
  };
  return (
    <AppPage
      head={<AppBar title={isManager ? l10n.titleManageCollector : l10n.titleCollectorList} />}
      className={styles.rows}
    >
      <PagedList
        value={useWatch(provider)}
        onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
        onReload={() => ref.notifier(provider).refresh()}
        renderItem={renderRow}
        estimatedHeight={64}
      />
    </AppPage>
  );
}
