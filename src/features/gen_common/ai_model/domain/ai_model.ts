import {
  flagAt,
  integerAt,
  type JsonMap,
  listAt,
  mapAt,
  numberAt,
  textAt,
} from '@/shared/model/json';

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

export function readAiModel(json: JsonMap): AiModel {
  return {
    id: Math.trunc(numberAt(json, 'id')),
    name: textAt(json, 'name'),
    explanatoryImage: textAt(json, 'explanatory_image'),
    targetUser: textAt(json, 'target_user'),
    features: listAt(json, 'features', readFeature),
    recommendationLevel: readRecommendationLevel(textAt(json, 'recommendation_level')),
    stepLimits: readLimits(mapAt(json, 'step_limits'), integerAt),
    scaleLimits: readLimits(mapAt(json, 'scale_limits'), integerAt),
    beautyScopeLimits: readLimits(mapAt(json, 'beauty_scope_limits'), numberAt),
    supportsBeautyScope: flagAt(json, 'supports_beauty_scope'),
    supportsCustomSize: flagAt(json, 'supports_custom_size'),
    supportsStyleTransfer: flagAt(json, 'supports_style_transfer'),
    supportsMultiCharacter: flagAt(json, 'supports_multi_character'),
  };
}

function readLimits(json: JsonMap, valueAt: (json: JsonMap, key: string) => number): Limits {
  return {
    min: valueAt(json, 'min'),
    recommendedMin: valueAt(json, 'recommended_min'),
    recommendedMax: valueAt(json, 'recommended_max'),
    max: valueAt(json, 'max'),
  };
}

function readFeature(text: unknown): AiModelTargetFeature {
  switch (text) {
    case 't2i':
    case 'i2i':
      return text;
    case 'control_net':
      return 'controlNet';
    default:
      throw new TypeError(`Invalid Feature value: ${text}`);
  }
}

function readRecommendationLevel(text: string): AiModelRecommendationLevel {
  switch (text.toLowerCase()) {
    case 'neutral':
      return 'neutral';
    case 'recommend':
      return 'recommend';
    case 'not_recommend':
      return 'notRecommend';
    default:
      throw new TypeError(`Invalid RecommendationLevel value: ${text}`);
  }
}
