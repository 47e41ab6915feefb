import { appSettingsProvider } from '@/shared/config/app_settings';
import { flagAt, jsonMap, textAt } from '@/shared/model/json';
import type { Ref } from '@/state';
import { attributionProvider } from '../device_providers';
import { amplitudeServiceProvider } from './amplitude_service';

/**
 * Starts install attribution, which reports where a first installation came from. It needs both
 * keys.
 */
export function startAttribution(ref: Ref): void {
  const { attributionDevKey: devKey, attributionAppId: appId } = ref.read(appSettingsProvider);
  if (!devKey || !appId) return;
  const onConversion = (data: { readonly payload: unknown }) => {
    const payload = jsonMap(data.payload);
    if (!flagAt(payload, 'is_first_launch')) return;
    ref.read(amplitudeServiceProvider).setUserProperty('source', textAt(payload, 'af_status'));
  };
  ref
    .read(attributionProvider)
    .start({ devKey, appId }, onConversion)
    .catch((error) => console.debug(String(error)));
}
