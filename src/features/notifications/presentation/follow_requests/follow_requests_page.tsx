import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef, useWatch } from '@/state/react';
import { followRequestsProvider } from '../../state/follow_requests';
import { WholeList } from '../whole_list';
import styles from './follow_requests_page.module.css';
import { RequestingUserItem } from './requesting_user_item';

export function FollowRequestsScreen() {
  const ref = useProviderRef();
  const l10n = useL10n();
  const requests = useWatch(followRequestsProvider);
  return (
    <AppPage
      head={<AppBar title={l10n.followRequests} />}
      className={styles.page}
      onRefresh={() => ref.invalidate(followRequestsProvider)}
    >
      <WholeList
        list={requests}
        renderRow={(user) => <RequestingUserItem key={user.username} user={user} />}
      />
    </AppPage>
  );
}
