import { useL10n } from '@/shared/l10n/use_l10n';
import { FollowList } from './follow_list';

export function BlockUserScreen() {
  const l10n = useL10n();
  return (
    <FollowList
      title={l10n.blockingUser}
      query={{ kind: 'blocked' }}
      emptyText={l10n.noBlockedUsers}
    />
  );
}
