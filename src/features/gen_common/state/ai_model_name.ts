import { isJsonMap } from '@/shared/model/json';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** The name under which the operators offer a model, where they have given one. */
export function aiModelName(ref: Ref, modelId: number): string | undefined {
  try {
    const names: unknown = JSON.parse(ref.read(remoteConfigProvider).getText('ai_model_name'));
    const name = isJsonMap(names) ? names[modelId] : undefined;
    return typeof name === 'string' ? name : undefined;
  } catch {
    return undefined;
  }
}
