import type { Ref } from '@/state';
import { selectedModelIdProvider } from '../../state/selected_model_id';
import type { AiModel } from '../domain/ai_model';

/** Keeps the user's choice if it is among the models, else takes the first of them. */
export function checkAndUpdateSelectedModel(ref: Ref, models: readonly AiModel[]): void {
  const selectedId = ref.read(selectedModelIdProvider);
  if (models.some(({ id }) => id === selectedId)) return;
  const [first] = models;
  const choice = ref.notifier(selectedModelIdProvider);
  if (first !== undefined) void choice.setSelectedModelId(first.id);
  else if (selectedId !== undefined) void choice.clearSelectedModelId();
}
