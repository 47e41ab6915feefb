/** The kinds of pictures that a model can make. Themes can use every model. */
export type AiModelTargetFeature = 't2i' | 'i2i' | 'controlNet' | 'theme';

export type AiModelRecommendationLevel = 'recommend' | 'neutral' | 'notRecommend';

/** The range of a setting, and the part of it that gives good pictures. */
export interface Limits {
  readonly min: number;
  readonly recommendedMin: number;
  readonly recommendedMax: number;
  readonly max: number;
}

/** An AI model of the service, with its capabilities. */
export interface AiModel {
  readonly id: number;
  /** The service's own name, used if `aiModelName` has none. */
  readonly name: string;
  /** The address of an example picture in the model's style. */
  readonly explanatoryImage: string;
  readonly targetUser: string;
  readonly features: readonly AiModelTargetFeature[];
  readonly recommendationLevel: AiModelRecommendationLevel;
  readonly stepLimits: Limits;
  readonly scaleLimits: Limits;
  /** On the service's scale; `frontendValues` converts them to the slider's. */
  readonly beautyScopeLimits: Limits;
  readonly supportsBeautyScope: boolean;
  /** False for the older models, which have their own sizes and prices. */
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

/** Models 1 and 2 take smaller pictures than later ones, and cost less. */
export function isEarlyModel(modelId: number): boolean {
  return modelId < 3;
}
