import { useL10n } from '@/shared/l10n/use_l10n';
import { HintBox } from '@/shared/presentation/hint_box';
import { useWatch } from '@/state/react';
import { myProfileNotifierProvider } from '../../state/my_profile';
import { PeopleView } from './people_view';

export function FollowerScreen({ username }: { readonly username: string }) {
  const l10n = useL10n();
  const isMe = useWatch(myProfileNotifierProvider, (me) => me.username === username);
  return (
    <PeopleView
      title={l10n.follower}
      query={{ kind: 'followers', username }}
      emptyText={l10n.noFollowers}
      hint={
        isMe && (
          <HintBox title={l10n.howToIncreaseFollowers} body={l10n.howToIncreaseFollowersBody} />
        )
      }
    />
  );
}
