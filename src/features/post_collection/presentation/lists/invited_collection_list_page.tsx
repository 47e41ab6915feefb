import { EnvelopeSimpleOpenIcon } from '@phosphor-icons/react/dist/csr/EnvelopeSimpleOpen';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useProviderRef, useWatch } from '@/state/react';
import type { InvitedPostCollection } from '../../domain/post_collection';
import { invitedCollectionListProvider } from '../../state/invitations';
import styles from '../list_page.module.css';
import { InvitationRow } from './invitation_row';

const renderRow = (invitation: InvitedPostCollection) => <InvitationRow {...invitation} />;

/** The collections to which the signed-in person is invited. */
export function InvitedCollectionListPage() {
  const ref = useProviderRef();
  const l10n = useL10n();
  const invitations = useWatch(invitedCollectionListProvider);
  return (
    <AppPage
      head={<AppBar title={l10n.titleInvitedCollections} />}
      className={styles.rows}
      hasCards
      onRefresh={() => ref.invalidate(invitedCollectionListProvider)}
    >
      {isItemEmpty(invitations) && (
        <EmptyNotice icon={<EnvelopeSimpleOpenIcon />} text={l10n.messageEmptyInvitedCollections} />
      )}
      {/* Rendered even without rows, as it may still have to load a next page. */}
      <PagedList
        value={invitations}
        onFetchNextPage={() => ref.notifier(invitedCollectionListProvider).fetchNextPage()}
        renderItem={renderRow}
        estimatedHeight={100}
      />
    </AppPage>
  );
}
