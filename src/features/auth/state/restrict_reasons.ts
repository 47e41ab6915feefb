import { jsonMap } from '@/shared/model/json';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { provider } from '@/state';

/**
 * The texts that explain warnings and freezes, by the number of the cause as a string. Undefined if
 * the table is unreadable.
 */
export const restrictReasonsProvider = provider<ReadonlyMap<string, string> | undefined>(
  (ref) => {
    const table = ref.read(remoteConfigProvider).getText('restrict_reason');
    try {
      const reasons = Object.entries(jsonMap(JSON.parse(table)));
      return new Map(reasons.map(([cause, reason]) => [cause, String(reason)]));
    } catch {
      return undefined;
    }
  },
  { name: 'restrictReasonsProvider' },
);
