/*
 * Converts one entry of the service's history into the record that the screens use.
 * readGenerateHistory takes the addresses, kind and theme from the entry itself, and
 * readPromptData takes the settings from its nested `data`. Numbers are brought to the scales of
 * the screens on the way. Unknown codes fall back to a default instead of failing, so they don't
 * make the entry unreadable.
 */
import {
  type JsonMap,
  mapAt,
  numberAt,
  optionalMapAt,
  optionalNumberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import { readThemeInputDataList } from '../../data/theme_input_response';
import { convertToFrontendValue } from '../../domain/beauty_scope';
import type { GenerateType } from '../../domain/generate_type';
import type { I2iType } from '../../domain/i2i_type';
import { upScaleStatusFrom } from '../../domain/up_scale_status';
import type { GenerateHistory } from '../domain/generate_history';

export function readGenerateHistory(json: JsonMap): GenerateHistory {
  const pictureId = textAt(json, 'picture_id');
  // A picture without an address gets an empty one, which openingState takes as still being
  // generated.
  const address = optionalTextAt(json, 's3') ?? '';
  const input = optionalMapAt(json, 'theme_input');
  // `raw_picture` falls back with `||`, not `??`, so that an empty text also yields the main
  // address. An unedited picture thus has the same raw and preview address.
  return {
    contentId: pictureId,
    pictureId,
    rawImageUrl: optionalTextAt(json, 'raw_picture') || address,
    previewImageUrl: address,
    compressedImageUrl: optionalTextAt(json, 'press_s3') ?? '',
    type: readType(optionalTextAt(json, 'generate_method')),
    time: parseDate(textAt(json, 'time')),
    isEdit: false,
    upScaleStatus: upScaleStatusFrom(numberAt(json, 'upscale_status')),
    themeId: optionalTextAt(json, 'theme_id'),
    themeName: optionalTextAt(json, 'theme_name'),
    themeInputDataList: input && readThemeInputDataList(input),
    ...readPromptData(mapAt(json, 'data')),
  };
}

/**
 * An absent beauty scope is read as the service's 0, which is 100 on the slider. An absent
 * strength stays undefined, so it can't be mistaken for a strength of 0.
 */
function readPromptData(data: JsonMap) {
  const strength = optionalNumberAt(data, 'strength');
  return {
    rawPrompt: textAt(data, 'raw_character'),
    rawNegativePrompt: optionalTextAt(data, 'raw_negative_prompt'),
    aiModelId: Math.trunc(numberAt(data, 'model')),
    scales: optionalNumberAt(data, 'scales'),
    steps: optionalNumberAt(data, 'steps'),
    beautyScope: convertToFrontendValue(optionalNumberAt(data, 'beauty_scope') ?? 0),
    width: truncated(optionalNumberAt(data, 'width')),
    height: truncated(optionalNumberAt(data, 'height')),
    i2iType: readI2iType(optionalNumberAt(data, 'i2itype')),
    // The service uses 0 to 1, the screens 0 to 100.
    strength: strength === undefined ? undefined : Math.round(strength * 100),
  };
}

/**
 * Whatever isn't exactly "t2i" or "i2i" counts as a theme, including an absent method.
 */
function readType(method: string | undefined): GenerateType {
  return method === 't2i' || method === 'i2i' ? method : 'theme';
}

function readI2iType(code: number | undefined): I2iType {
  // The codes don't follow the order of `i2iTypes`, so they can't serve as indexes into it.
  // Without a code the result is "normal", even for a picture made from text.
  switch (truncated(code)) {
    case 1:
      return 'canny';
    case 2:
      return 'depth';
    default:
      return 'normal';
  }
}

/**
 * Drops the fraction and passes undefined through, as Math.trunc would turn it into NaN.
 */
function truncated(value: number | undefined): number | undefined {
  return value === undefined ? undefined : Math.trunc(value);
}
