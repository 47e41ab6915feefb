import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { aiModelsRepositoryProvider } from '../data/ai_models_repository';
import { type AiModelTargetFeature, isAvailableInCurrentFeature } from '../domain/ai_model';

/** The models for one kind of picture. Screens that offer them also call `useSelectedModel`. */
export const aiModelsProvider = family((feature: AiModelTargetFeature) =>
  asyncProvider(
    async (ref) => {
      const models = valueOrThrow(await ref.read(aiModelsRepositoryProvider).getAiModels());
      return models.filter((model) => isAvailableInCurrentFeature(model, feature));
    },
    { name: `aiModelsProvider(${feature})` },
  ),
);
