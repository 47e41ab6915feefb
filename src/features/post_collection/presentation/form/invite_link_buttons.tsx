import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import { assets } from '@/gen/assets';
import { openConfiguredUrl } from '@/platform/open_url';
import { useBuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { launchInApp } from '@/shared/presentation/launch_url';
import { offerToShare } from '@/shared/presentation/pictures/on_share';
import { BottomSheetButton } from '@/shared/presentation/sheets/bottom_sheet_button';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef, useWatch } from '@/state/react';
import type { PostCollection } from '../../domain/post_collection';
import { generateInviteLink } from '../../state/invitations';
import styles from './invite_sheet.module.css';

/** The ways to share an invitation outside the client. Each press creates a new link. */
export function InviteLinkButtons({ collection }: { readonly collection: PostCollection }) {
  const sheet = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const report = useFailureReport();
  const { xComposerUrl, lineShareUrl } = useWatch(appSettingsProvider);

  const inviteBy = (send: (message: string) => Promise<void>) =>
    appAsyncAction(sheet, ref, generateInviteLink(ref, collection.postCollectionId), {
      holds: false,
      onSuccess: (link) =>
        void send(l10n.messageShareInvitationLink(link, collection.name)).catch(report),
    });
  const inviteAt = (address: string, key: string) =>
    inviteBy(async (message) => {
      if (!sheet.isCurrent) return;
      const composer = `${address}?${key}=${encodeURIComponent(message)}`;
      await launchInApp(sheet, ref, composer, openConfiguredUrl);
    });

  return (
    <div className={styles.links}>
      <BottomSheetButton
        icon={<img className={styles.logo} src={assets.icons.x} alt="" />}
        label="X"
        onPressed={() => inviteAt(xComposerUrl, 'message')}
      />
      <BottomSheetButton
        icon={<img className={styles.logo} src={assets.icons.line} alt="" />}
        label="LINE"
        onPressed={() => inviteAt(lineShareUrl, 'text')}
      />
      <BottomSheetButton
        icon={<LinkIcon />}
        label={l10n.labelInviteLink}
        onPressed={() => inviteBy((text) => offerToShare(sheet, ref, { text }))}
      />
    </div>
  );
}
