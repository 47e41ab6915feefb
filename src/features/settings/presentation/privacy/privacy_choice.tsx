import type { PrivacySettings } from '@/features/profile/domain/privacy_settings';
import { privacySettingsProvider } from '@/features/profile/state/privacy_settings';
import { useBuildContext } from '@/router';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef, useWatch } from '@/state/react';
import { SettingsPage } from '../settings_page';
import styles from './privacy_choice.module.css';

interface Props<K extends keyof PrivacySettings> {
  readonly title: string;
  readonly setting: K;
  readonly choices: readonly (readonly [value: PrivacySettings[K], text: string])[];
  readonly explanation?: string;
}

/** The page of one privacy setting. A choice is saved at once. */
export function PrivacyChoice<K extends keyof PrivacySettings>(props: Props<K>) {
  const { title, setting, choices, explanation } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const settings = useWatch(privacySettingsProvider);

  // Who has left the page by then must still learn that the choice does not hold.
  const choose = async (value: PrivacySettings[K]) => {
    if (value === settings.value?.[setting]) return;
    const saved = await ref.notifier(privacySettingsProvider).choose(setting, value);
    if (saved.ok) showToast(context, ref, context.l10n.settingsUpdated);
    else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  };

  return (
    <SettingsPage title={title}>
      {settings.kind === 'loading' && (
        <div className={styles.waiting}>
          <AppCircularProgressIndicator radius={18} strokeWidth={4} />
        </div>
      )}
      {settings.kind === 'error' && (
        <AppErrorReloadWidget onReload={() => ref.invalidate(privacySettingsProvider)} />
      )}
      {settings.kind === 'data' && (
        <div className={styles.choices}>
          {choices.map(([value, text]) => (
            <AppCheckListTile
              key={text}
              title={text}
              isSelected={value === settings.value[setting]}
              onTap={() => void choose(value)}
            />
          ))}
          {explanation && <p className={styles.explanation}>{explanation}</p>}
        </div>
      )}
    </SettingsPage>
  );
}
