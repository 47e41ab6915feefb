import { isJsonMap } from '@/shared/model/json';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** The model's name in remote configuration, if it has one. */
export function aiModelName(ref: Ref, modelId: number): string | undefined {
  return textOf(ref, 'ai_model_name', modelId);
}

/** The model's description in remote configuration, if it has one. */
export function aiModelDescription(ref: Ref, modelId: number): string | undefined {
  return textOf(ref, 'ai_model_description', modelId);
}

/** Both tables are JSON objects that map a model's id to a text. */
function textOf(ref: Ref, key: string, modelId: number): string | undefined {
  try {
    const texts: unknown = JSON.parse(ref.read(remoteConfigProvider).getText(key));
    const text = isJsonMap(texts) ? texts[modelId] : undefined;
    return typeof text === 'string' ? text : undefined;
  } catch {
    return undefined;
  }
}
