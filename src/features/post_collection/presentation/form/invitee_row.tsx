import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import type { Provider } from '@/state';
import type { PostCollectionCollectorRole } from '../../domain/collector_role';
import type { PostCollectionCollector } from '../../domain/post_collection';
import { PostCollectionCoCollectorListItem } from '../collectors/co_collector_list_item';

/** The people in a collection's form. The form and its invite sheet share one list. */
export interface GuestList {
  readonly collectors: Provider<readonly PostCollectionCollector[]>;
  readonly invite: (collector: PostCollectionCollector) => unknown;
  readonly withdraw: (collector: PostCollectionCollector) => unknown;
}

interface Props {
  readonly person: PostCollectionCollector;
  /** Absent for somebody who is not on the list. */
  readonly role: PostCollectionCollectorRole | undefined;
  readonly guests: GuestList;
}

const size = { width: s(112), height: s(36), padding: `0 ${s(8)}` };

/** Somebody who can be invited, has an invitation that can be withdrawn, or already takes part. */
export function InviteeRow({ person, role, guests }: Props) {
  const l10n = useL10n();
  return (
    <PostCollectionCoCollectorListItem collector={person}>
      {role === undefined && (
        <AppElevatedButton
          {...size}
          text={l10n.buttonInvite}
          holds={false}
          onPressed={() => guests.invite(person)}
        />
      )}
      {role === 'inviting' && (
        <AppOutlinedButton
          {...size}
          text={l10n.buttonAlreadyInvited}
          borderColor="var(--border-neutral)"
          onPressed={async () => guests.withdraw(person)}
        />
      )}
      {role !== undefined && role !== 'inviting' && (
        <AppOutlinedButton
          {...size}
          text={l10n.participating}
          foregroundColor="var(--text-low-emphasis)"
          borderColor="var(--border-divider)"
        />
      )}
    </PostCollectionCoCollectorListItem>
  );
}
