import { isJsonMap } from '@/shared/model/json';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** The name under which the operators offer a model, where they have given one. */
export function aiModelName(ref: Ref, modelId: number): string | undefined {
  return textOf(ref, 'ai_model_name', modelId);
}

/** What the operators say of a model, where they say something. */
export function aiModelDescription(ref: Ref, modelId: number): string | undefined {
  return textOf(ref, 'ai_model_description', modelId);
}

/** Both tables are JSON objects: a text by the model's id. */
function textOf(ref: Ref, key: string, modelId: number): string | undefined {
  try {
    const texts: unknown = JSON.parse(ref.read(remoteConfigProvider).getText(key));
    const text = isJsonMap(texts) ? texts[modelId] : undefined;
    return typeof text === 'string' ? text : undefined;
  } catch {
    return undefined;
  }
}
