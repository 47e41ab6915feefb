import type { Ref } from '@/state';
import { selectedModelIdProvider } from '../../state/selected_model_id';
import type { AiModel } from '../domain/ai_model';

/** Selects the first of the models, unless the user's selection is among them. */
export function checkAndUpdateSelectedModel(ref: Ref, models: readonly AiModel[]): void {
  const selectedId = ref.read(selectedModelIdProvider);
  if (models.some(({ id }) => id === selectedId)) return;
  const [first] = models;
  const choice = ref.notifier(selectedModelIdProvider);
  if (first !== undefined) void choice.setSelectedModelId(first.id);
  else if (selectedId !== undefined) void choice.clearSelectedModelId();
}
