/*
 * Converts one model from the service's JSON into an `AiModel`, renaming its keys and checking its
 * enumerated texts. Small readers handle the nested limits, the features and the recommendation
 * level; the latter two throw on an unknown text, which aborts the whole model.
 */
import {
  flagAt,
  integerAt,
  type JsonMap,
  listAt,
  mapAt,
  numberAt,
  textAt,
} from '@/shared/model/json';
import type {
  AiModel,
  AiModelRecommendationLevel,
  AiModelTargetFeature,
  Limits,
} from '../domain/ai_model';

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

/**
 * `valueAt` sets the number type: steps and scales are read as integers, the beauty scope as a
 * number that may have a fraction, such as 0.25.
 */
function readLimits(json: JsonMap, valueAt: (json: JsonMap, key: string) => number): Limits {
  return {
    min: valueAt(json, 'min'),
    recommendedMin: valueAt(json, 'recommended_min'),
    recommendedMax: valueAt(json, 'recommended_max'),
    max: valueAt(json, 'max'),
  };
}

/**
 * `theme` is refused here though the type includes it: `isAvailableInCurrentFeature` grants it to
 * every model without looking at this list.
 */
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
  // Case is ignored, so `Not_Recommend` is accepted; the error quotes the text as received.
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
