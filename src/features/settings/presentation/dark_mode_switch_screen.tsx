/*
 * Wraps the choice of the look in a settings page of its own.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { LookChoice } from './look_choice';
import { SettingsPage } from './settings_page';

export function DarkModeSwitchScreen() {
  return (
    <SettingsPage title={useL10n().darkMode}>
      <LookChoice />
    </SettingsPage>
  );
}
