/*
 * Shows the mail address of the account as a plain row, followed by the item for changing the
 * password.
 */
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import { ChangePasswordItem } from './change_password_item';
import { SettingsFact } from './settings_fact';
import { SettingsPage } from './settings_page';
import { SettingsSection } from './settings_section';

export function PersonalInfoScreen() {
  const l10n = useL10n();
  const ref = useProviderRef();
  // The ?? replaces only null or undefined with the "unset" text, so an empty string would be
  // shown as it is.
  return (
    <SettingsPage title={l10n.accountInformation}>
      <SettingsSection title={l10n.account}>
        <SettingsFact
          title={l10n.mailAddress}
          value={AuthPrefsDataSource.getEmail(ref) ?? l10n.unset}
        />
        <ChangePasswordItem />
      </SettingsSection>
    </SettingsPage>
  );
}
