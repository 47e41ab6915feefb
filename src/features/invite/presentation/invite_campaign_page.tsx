/*
 * Builds the campaign page from two parts: the offer with the user's invite code, and the list of
 * invitations. The config decides whether the offer or a notice of its end is shown, while the
 * list is there in both cases, so that rewards can still be claimed. The code and the list load
 * separately, and a failure of one leaves the other usable.
 */
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { copyText } from '@/shared/presentation/copy_text';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef, useWatch } from '@/state/react';
import { myInviteCodeProvider } from '../state/invite_state';
import styles from './invite_campaign_page.module.css';
import { InviteMissionList } from './invite_mission_list';

/** How to invite friends while the campaign runs, and its rewards, which outlast the campaign. */
export function InviteCampaignPage() {
  const l10n = useL10n();
  // Watched, so the page switches to the notice if the campaign closes while it is open.
  const { isInviteCampaignClosed, inviteCampaignDiamonds } = useWatch(abTestConfigProvider);
  return (
    <AppPage head={<AppBar title={l10n.inviteCampaign} />} className={styles.page} hasCards>
      {isInviteCampaignClosed ? (
        <p className={styles.finished}>{l10n.inviteCampaignFinished}</p>
      ) : (
        <Campaign diamonds={inviteCampaignDiamonds} />
      )}
      <section className={styles.card}>
        <h2 className={styles.heading}>{l10n.usersYouInvited}</h2>
        <InviteMissionList />
      </section>
    </AppPage>
  );
}

/**
 * The amount comes in as a prop and fills both the subtitle and the third step, which keeps the
 * two texts equal. The code is watched inside this part, so a closed campaign doesn't ask for it
 * here.
 */
function Campaign({ diamonds }: { readonly diamonds: number }) {
  const l10n = useL10n();
  return (
    <>
      <p className={styles.offer}>
        <img src={assets.items.diamondBlue} alt="" />
        {l10n.inviteCampaignSubTitle(diamonds)}
      </p>
      <ol className={styles.card}>
        <li className={styles.step}>{l10n.inviteMissionStep1}</li>
        <li className={styles.step}>{l10n.inviteMissionStep2}</li>
        <li className={styles.step}>{l10n.inviteMissionStep3(diamonds)}</li>
      </ol>
      <section className={styles.card}>
        <h2 className={styles.heading}>{l10n.yourInviteCode}</h2>
        <div className={styles.code}>
          <InviteCode />
        </div>
      </section>
    </>
  );
}

function InviteCode() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const code = useWatch(myInviteCodeProvider);
  // Each state returns its own content. A new kind would need a case too, as nothing follows the
  // switch.
  switch (code.kind) {
    case 'loading':
      return <AppCircularProgressIndicator radius={12} strokeWidth={3} />;
    case 'error':
      // Invalidating the provider makes it load the code again.
      return <ReloadButton onPressed={() => ref.invalidate(myInviteCodeProvider)} />;
    case 'data':
      return (
        <>
          <b>{code.value}</b>
          <AppTextCopyButton onPressed={() => void copyText(context, ref, code.value)} />
        </>
      );
  }
}
