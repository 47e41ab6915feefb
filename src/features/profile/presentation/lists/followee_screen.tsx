import { useL10n } from '@/shared/l10n/use_l10n';
import { PeopleView } from './people_view';

export function FolloweeScreen({ username }: { readonly username: string }) {
  const l10n = useL10n();
  return (
    <PeopleView
      title={l10n.following}
      query={{ kind: 'followees', username }}
      emptyText={l10n.noFollowees}
    />
  );
}
