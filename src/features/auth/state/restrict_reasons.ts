import { jsonMap } from '@/shared/model/json';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { asyncProvider } from '@/state';

/** Why accounts are warned and frozen, in words, by the number of the cause as text. */
export const restrictReasonsProvider = asyncProvider<ReadonlyMap<string, string>>(
  (ref) => {
    const reasons = jsonMap(JSON.parse(ref.read(remoteConfigProvider).getText('restrict_reason')));
    return new Map(Object.entries(reasons).map(([cause, reason]) => [cause, String(reason)]));
  },
  { name: 'restrictReasonsProvider' },
);
