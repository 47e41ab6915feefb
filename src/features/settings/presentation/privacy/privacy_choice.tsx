/*
 * Shows the options of one privacy setting and saves the one that is tapped. The marks come from
 * privacySettingsProvider and not from local state, so they follow what the notifier holds. A tap
 * goes through the notifier's choose method, and a toast then reports the outcome.
 */
import type { PrivacySettings } from '@/features/profile/domain/privacy_settings';
import {
  privacyRereadProvider,
  privacySettingsProvider,
} from '@/features/profile/state/privacy_settings';
import { useBuildContext } from '@/router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useKeep, useProviderRef } from '@/state/react';
import { SettingsPage } from '../settings_page';
import styles from './privacy_choice.module.css';

/**
 * K ties the field name to its values: with setting 'isPrivate', each choice must pair a value of
 * that field's type with a text.
 */
interface Props<K extends keyof PrivacySettings> {
  readonly title: string;
  readonly setting: K;
  readonly choices: readonly (readonly [value: PrivacySettings[K], text: string])[];
  readonly explanation?: string;
}

/** The page of one privacy setting. A selection is saved at once. */
export function PrivacyChoice<K extends keyof PrivacySettings>(props: Props<K>) {
  const { title, setting, choices, explanation } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  // Asks for the settings again on each visit, so that the page does not rely only on what was
  // loaded earlier.
  useOnMount(() => void ref.notifier(privacySettingsProvider).refresh());
  // The value is not used here; the call only holds the provider while this page is mounted.
  useKeep(privacyRereadProvider);

  // A failure is also shown if the user has left the page by then.
  const choose = async (value: PrivacySettings[K]) => {
    // Tapping an option that the notifier reports as certainly in force saves nothing and shows no
    // toast.
    if (ref.notifier(privacySettingsProvider).isCertainly(setting, value)) return;
    const saved = await ref.notifier(privacySettingsProvider).choose(setting, value);
    // At the bottom, as the options are at the top of the page.
    const position = 'bottom';
    if (saved.ok) showToast(context, ref, context.l10n.settingsUpdated, { position });
    else showToast(context, ref, context.l10n.errorOccurred, { type: 'error', position });
  };

  // The options appear only once AsyncContent has settings to pass on. Their texts are the React
  // keys, so they must differ within a page.
  return (
    <SettingsPage title={title}>
      <AsyncContent provider={privacySettingsProvider}>
        {(settings) => (
          <div className={styles.choices}>
            {choices.map(([value, text]) => (
              <AppCheckListTile
                key={text}
                title={text}
                isSelected={value === settings[setting]}
                onTap={() => void choose(value)}
              />
            ))}
            {explanation && <p className={styles.explanation}>{explanation}</p>}
          </div>
        )}
      </AsyncContent>
    </SettingsPage>
  );
}
