/** The kinds of pictures that a model can be asked for. Themes take every model. */
export type AiModelTargetFeature = 't2i' | 'i2i' | 'controlNet' | 'theme';

export type AiModelRecommendationLevel = 'recommend' | 'neutral' | 'notRecommend';

/** What a setting can be, and the part of it that gives good pictures. */
export interface Limits {
  readonly min: number;
  readonly recommendedMin: number;
  readonly recommendedMax: number;
  readonly max: number;
}

/** One AI model of the service, with what it can do. */
export interface AiModel {
  readonly id: number;
  /** The service's own name; `aiModelName` goes before it. */
  readonly name: string;
  /** The address of a picture in the model's style. */
  readonly explanatoryImage: string;
  readonly targetUser: string;
  readonly features: readonly AiModelTargetFeature[];
  readonly recommendationLevel: AiModelRecommendationLevel;
  readonly stepLimits: Limits;
  readonly scaleLimits: Limits;
  /** On the service's scale: `frontendValues` gives the slider's. */
  readonly beautyScopeLimits: Limits;
  readonly supportsBeautyScope: boolean;
  /** The older models: they have sizes and prices of their own. */
  readonly supportsCustomSize: boolean;
  readonly supportsStyleTransfer: boolean;
  readonly supportsMultiCharacter: boolean;
}

export function isAvailableInCurrentFeature(
  model: AiModel,
  feature: AiModelTargetFeature,
): boolean {
  return feature === 'theme' || model.features.includes(feature);
}

/** Models 1 and 2 take smaller pictures than the later ones, and at a lower price. */
export function isEarlyModel(modelId: number): boolean {
  return modelId < 3;
}
