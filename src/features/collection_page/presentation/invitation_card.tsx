/*
 * Shows an invitation with a button to join and one to decline. An invitation comes either by name
 * or by link, and the presence of the link's id decides which request each button makes. The card
 * doesn't hide itself after joining; it tells its parent, which has to take it away.
 */
import {
  acceptInvitation,
  acceptInviteLink,
  denyInvitation,
} from '@/features/post_collection/state/invitations';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { useProviderRef } from '@/state/react';
import styles from './invitation_card.module.css';

interface Props {
  readonly postCollectionId: string;
  /** Absent if the person was invited by name. */
  readonly invitationLinkId: string | undefined;
  /**
   * Called only as the success callback of joining, so after a failure the card stays and the
   * person can try again.
   */
  readonly onJoined: () => void;
}

/** Asks the person to join the collection. Declining closes the page. */
export function InvitationCard({ postCollectionId: id, invitationLinkId, onJoined }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();

  const join = () => {
    // An invitation by name is found by the collection's id alone, while one by link needs the
    // link's id as well.
    const request =
      invitationLinkId === undefined
        ? acceptInvitation(ref, id)
        : acceptInviteLink(ref, id, invitationLinkId);
    const successMessage = l10n.messageJoinedCollection;
    return appAsyncAction(context, ref, request, { successMessage, onSuccess: onJoined });
  };
  // Closes the page at once for an invitation by link, but only after a successful denial for one
  // by name.
  const close = () => context.close();
  // An invitation by link isn't addressed to anybody, so there is nothing to decline.
  const decline = () =>
    invitationLinkId === undefined
      ? appAsyncAction(context, ref, denyInvitation(ref, id), { onSuccess: close })
      : close();

  return (
    <div className={styles.card}>
      <h2 className={styles.title}>{l10n.titleInvitedPostCollection}</h2>
      <p className={styles.message}>{l10n.messageInvitedPostCollection}</p>
      <div className={styles.buttons}>
        <AppOutlinedButton
          text={l10n.buttonCancelJoinCollection}
          borderColor="var(--border-neutral)"
          onPressed={decline}
        />
        <AppElevatedButton text={l10n.buttonJoin} onPressed={join} />
      </div>
    </div>
  );
}
