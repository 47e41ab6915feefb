import { XCircleIcon } from '@phosphor-icons/react/dist/csr/XCircle';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { PostCollectionDetailsRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { InvitedPostCollection } from '../../domain/post_collection';
import { acceptInvitation, denyInvitation } from '../../state/invitations';
import { StackedImages } from '../stacked_images';
import styles from './invitation_row.module.css';

/** An invitation, which can be viewed, accepted or declined. */
export function InvitationRow({ postCollection, inviterUserName }: InvitedPostCollection) {
  const { postCollectionId, name, latestPostImageUrls } = postCollection;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();

  const open = () =>
    void context.push(PostCollectionDetailsRoute({ postCollectionId, isInvited: true }));
  const join = () =>
    appAsyncAction(context, ref, acceptInvitation(ref, postCollectionId), {
      successMessage: l10n.messageInvitationAccepted,
      onSuccess() {
        ref.read(amplitudeServiceProvider).logEvent('joinInvitedPostCollection');
        open();
      },
    });
  const decline = () => {
    hapticImpact('light');
    const successMessage = l10n.messageInvitationDenied;
    return appAsyncAction(context, ref, denyInvitation(ref, postCollectionId), { successMessage });
  };

  return (
    <div className={styles.row}>
      <button type="button" className={styles.collection} onClick={open}>
        <StackedImages size={s(64)} imageUrls={latestPostImageUrls} />
        <span className={styles.texts}>
          <span className={styles.name}>{name}</span>
          <span className={styles.inviter}>{l10n.labelInviterUserName(inviterUserName)}</span>
        </span>
      </button>
      <AppElevatedButton
        text={l10n.buttonJoinCollection}
        width="auto"
        height={s(36)}
        padding={`0 ${s(16)}`}
        fontSize={s(12)}
        onPressed={join}
      />
      <AppIconButton
        icon={<XCircleIcon weight="fill" color="var(--red)" />}
        label={names.decline}
        onPressed={decline}
      />
    </div>
  );
}
