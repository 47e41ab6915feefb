import { useL10n } from '@/shared/l10n/use_l10n';
import { PeopleView } from './people_view';

export function BlockUserScreen() {
  const l10n = useL10n();
  return (
    <PeopleView
      title={l10n.blockingUser}
      query={{ kind: 'blocked' }}
      emptyText={l10n.noBlockedUsers}
    />
  );
}
