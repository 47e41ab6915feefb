/*
 * Shows the main settings menu, grouped into theme, information, account and, for staff,
 * debugging. Most rows either push a route or open a web address, through two small helpers that
 * build the tap handlers. Logging out first passes through a dialog, and deletion takes the mail
 * address along to its own screen.
 */
import { logOut } from '@/features/auth/presentation/leaving/leave_account';
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { type AppRoute, type BuildContext, useBuildContext } from '@/router';
import {
  ConnectWithXRoute,
  DarkModeSwitchRoute,
  DebugRoute,
  DeleteAccountRoute,
  FaqRoute,
  FeedbackRoute,
  PersonalInfoRoute,
  PrivacyRoute,
} from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { launchInApp } from '@/shared/presentation/launch_url';
import { SettingsListItem } from '@/shared/presentation/settings_list_item';
import { useProviderRef, useWatch } from '@/state/react';
import { ChangePasswordItem } from './change_password_item';
import { SettingsPage } from './settings_page';
import { SettingsSection } from './settings_section';

export function SettingsScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { router } = context;
  // The config and the app settings are read and not watched, so a change in them does not redraw
  // this screen by itself. The X row, for example, follows isXConnectReleased at the next render.
  const config = ref.read(abTestConfigProvider);
  const { communityChatUrl, xAccountUrl } = ref.read(appSettingsProvider);
  // Watched, unlike the config, so the staff section appears or disappears as soon as this value
  // changes.
  const isStaff = useWatch(superUserProvider);

  // The helpers return a handler instead of acting at once: open(FaqRoute) runs during render, but
  // the push happens on the tap.
  const open = (route: AppRoute) => () => void router.push(route);
  const visit = (url: string) => () => launchInApp(context, ref, url);
  const askAndLogOut = async () => {
    // logOut starts only after the dialog has closed with a yes, so cancelling leaves the session
    // as it is.
    if (await confirmLogout(context)) await logOut(context, ref);
  };
  const openDeletion = () => {
    // The address is looked up at the tap and not during render, so the route gets the one that is
    // current then.
    void router.push(DeleteAccountRoute({ email: AuthPrefsDataSource.getEmailToSend(ref) }));
  };

  return (
    <SettingsPage title={l10n.information}>
      <SettingsSection title={l10n.theme}>
        <SettingsListItem title={l10n.darkMode} onTap={open(DarkModeSwitchRoute)} />
      </SettingsSection>
      <SettingsSection title={l10n.operationInformation}>
        <SettingsListItem title={l10n.discord} onTap={visit(communityChatUrl)} />
        <SettingsListItem title={l10n.twitter} onTap={visit(xAccountUrl)} />
        <SettingsListItem title={l10n.frequentlyAskedQuestions} onTap={open(FaqRoute)} />
        <SettingsListItem title={l10n.feedback} onTap={open(FeedbackRoute)} />
        <SettingsListItem title={l10n.termsOfUse} onTap={visit(config.termsOfUseUrl)} />
        <SettingsListItem title={l10n.privacyPolicy} onTap={visit(config.privacyPolicyUrl)} />
      </SettingsSection>
      <SettingsSection title={l10n.account}>
        <SettingsListItem
          title={l10n.accountInformation}
          note={AuthPrefsDataSource.getEmail(ref)}
          onTap={open(PersonalInfoRoute)}
        />
        <SettingsListItem title={l10n.privacy} onTap={open(PrivacyRoute)} />
        {config.isXConnectReleased && (
          <SettingsListItem title={l10n.connectWithX} onTap={open(ConnectWithXRoute)} />
        )}
        <ChangePasswordItem />
        <SettingsListItem title={l10n.logout} onTap={askAndLogOut} />
        <SettingsListItem title={l10n.deleteAccount} onTap={openDeletion} />
      </SettingsSection>
      {isStaff && (
        <SettingsSection title="Staff">
          <SettingsListItem title="Debug" onTap={open(DebugRoute)} />
        </SettingsSection>
      )}
    </SettingsPage>
  );
}

/**
 * Asks whether to log out and resolves once the dialog has closed. The confirm button closes it
 * with true, which is the only answer that counts as a yes.
 */
async function confirmLogout(context: BuildContext): Promise<boolean> {
  const answer = showAppDialog<boolean>(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.logoutPrompt}
      confirmText={dialog.l10n.logout}
      onConfirm={() => dialog.close(true)}
    />
  ));
  // Comparing with true turns a dialog that closes without an answer into false, so the caller
  // gets a plain boolean.
  return (await answer.closed) === true;
}
