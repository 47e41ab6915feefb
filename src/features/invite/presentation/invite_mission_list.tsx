/*
 * Lists the user's invitations with their diamonds, and offers a button where a reward is waiting.
 * `AsyncContent` hands over the missions once they are loaded, and an empty list gets a notice. A
 * claim marks its mission in the provider that the list shows, so the row changes from the button
 * to the received text.
 */
import { UsersIcon } from '@phosphor-icons/react/dist/csr/Users';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { InviteMission } from '../domain/invite_mission';
import { inviteMissionsProvider } from '../state/invite_state';
import styles from './invite_mission_list.module.css';
import { receiveInviteReward } from './receive_invite_reward';

export function InviteMissionList() {
  const l10n = useL10n();
  return (
    <AsyncContent provider={inviteMissionsProvider}>
      {(missions) =>
        missions.length === 0 ? (
          <EmptyNotice icon={<UsersIcon />} text={l10n.noInvitedUsers} />
        ) : (
          <ul>
            {missions.map((mission) => (
              <InviteMissionRow key={mission.id} mission={mission} />
            ))}
          </ul>
        )
      }
    </AsyncContent>
  );
}

/**
 * The row has three states: an achieved mission without its reward gets the button, a received one
 * says so, and the rest are shown as ongoing. The name appears only on the inviter's side and
 * while the invited person's account exists; otherwise a general label takes its place.
 */
function InviteMissionRow({ mission }: { readonly mission: InviteMission }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { id, status, rewardReceived, isInviter, invitee, diamonds } = mission;
  return (
    <li className={styles.row}>
      <div>
        <p className={styles.name}>{isInviter && invitee ? `@${invitee}` : l10n.inviteReward}</p>
        <p className={styles.diamonds}>
          <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />× {diamonds}
        </p>
      </div>
      {status === 'achieved' && !rewardReceived ? (
        <AppElevatedButton
          text={l10n.receiveReward}
          height={s(32)}
          isGradient
          onPressed={() => receiveInviteReward(context, ref, id)}
        />
      ) : (
        <span className={styles.state}>{rewardReceived ? l10n.received : l10n.onGoing}</span>
      )}
    </li>
  );
}
