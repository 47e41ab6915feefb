/*
 * Renders two read-only sections, one with the app versions and one with the device id and the
 * environment. The installed version and the device id come from asynchronous providers, the four
 * version limits from the watched config, so the rows follow later changes of any of them.
 */
import type { Ref } from 'react';
import { appVersion } from '@/platform/app_info';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { appEnvProvider, displayString } from '@/shared/config/app_settings';
import { deviceIdProvider } from '@/shared/services/device_id_manager';
import { asyncProvider } from '@/state';
import { useWatch } from '@/state/react';
import { SettingsFact } from '../settings_fact';
import { SettingsSection } from '../settings_section';
import styles from './debug_facts.module.css';

const appVersionProvider = asyncProvider(appVersion, { name: 'appVersionProvider' });

/** The versions, the device id and the environment. The `ref` is for the versions. */
export function DebugFacts({ ref }: { readonly ref: Ref<HTMLDivElement> }) {
  const config = useWatch(abTestConfigProvider);
  // The keys serve as row titles and as React keys, and their order here is the order on screen. A
  // version that is undefined or an empty string shows as '–', since the fallback below uses ||
  // and not ??.
  const versions = {
    Installed: useWatch(appVersionProvider).value,
    'Android, required': config.androidRequiredVersion,
    'Android, latest': config.androidLatestVersion,
    'iOS, required': config.iosRequiredVersion,
    'iOS, latest': config.iosLatestVersion,
  };
  // The JSX calls useWatch twice more, so it must stay unconditional: an early return above it
  // would change the order of hooks.
  return (
    <>
      <div ref={ref}>
        <SettingsSection title="Versions">
          {Object.entries(versions).map(([title, version]) => (
            <SettingsFact key={title} title={title} value={version || '–'} />
          ))}
        </SettingsSection>
      </div>
      <SettingsSection title="Environment">
        <SettingsFact title="Device id" value={useWatch(deviceIdProvider).value || '–'} />
        <pre className={styles.environment}>{displayString(useWatch(appEnvProvider))}</pre>
      </SettingsSection>
    </>
  );
}
