import { LoginMethodStorage } from '@/features/auth/data/login_method_storage';
import { logOut } from '@/features/auth/presentation/leaving/leave_account';
import { type BuildContext, useBuildContext } from '@/router';
import {
  DarkModeSwitchRoute,
  DeleteAccountRoute,
  PrivacyRoute,
  SendPasswordResetEmailRoute,
} from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { launchInApp } from '@/shared/utils/launch_url';
import { useProviderRef } from '@/state/react';
import { SettingsListItem } from './settings_list_item';
import { SettingsPage } from './settings_page';
import { SettingsSection } from './settings_section';

export function SettingsScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { router } = context;
  const { termsOfUseUrl, privacyPolicyUrl } = ref.read(abTestConfigProvider);
  const hasPassword = LoginMethodStorage.getLoginMethod(ref) === 'email';

  const askAndLogOut = async () => {
    if (await confirmLogout(context)) await logOut(context, ref);
  };
  const openDeletion = () => {
    void router.push(DeleteAccountRoute({ email: AuthPrefsDataSource.getEmail(ref) }));
  };

  return (
    <SettingsPage title={l10n.information}>
      <SettingsSection title={l10n.theme}>
        <SettingsListItem
          title={l10n.darkMode}
          onTap={() => void router.push(DarkModeSwitchRoute)}
        />
      </SettingsSection>
      <SettingsSection title={l10n.operationInformation}>
        <SettingsListItem
          title={l10n.termsOfUse}
          onTap={() => launchInApp(context, ref, termsOfUseUrl)}
        />
        <SettingsListItem
          title={l10n.privacyPolicy}
          onTap={() => launchInApp(context, ref, privacyPolicyUrl)}
        />
      </SettingsSection>
      <SettingsSection title={l10n.account}>
        <SettingsListItem title={l10n.privacy} onTap={() => void router.push(PrivacyRoute)} />
        {hasPassword && (
          <SettingsListItem
            title={l10n.changePassword}
            onTap={() => void router.push(SendPasswordResetEmailRoute)}
          />
        )}
        <SettingsListItem title={l10n.logout} onTap={askAndLogOut} />
        <SettingsListItem title={l10n.deleteAccount} onTap={openDeletion} />
      </SettingsSection>
    </SettingsPage>
  );
}

async function confirmLogout(context: BuildContext): Promise<boolean> {
  const answer = showAppDialog<boolean>(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.logoutPrompt}
      confirmText={dialog.l10n.logout}
      onConfirm={() => dialog.close(true)}
    />
  ));
  return (await answer.closed) === true;
}
