/*
 * Turns a generation method into the path, encoding and body of its request. The method's kind
 * picks both the endpoint and the function that builds the body; two-shots go out as JSON with
 * typed values, the other kinds as form fields with numbers and flags written as text. The helpers
 * at the end are shared, so that characters and the beauty scope are treated alike.
 */
import type { JsonMap } from '@/shared/model/json';
import { convertToBackendValue } from '../domain/beauty_scope';
import type {
  CharacterPrompt,
  I2iGeneration,
  PictureGenerationMethod,
  T2iGeneration,
  T2iMultiGeneration,
  ThemeGeneration,
} from '../domain/picture_generation_method';

export interface GenerationBody {
  /** Relative to the API host. */
  readonly path: string;
  /** Whether the body is sent as JSON, or else as form fields. */
  readonly enableJsonEncode: boolean;
  readonly requestBody: JsonMap;
}

/** The request in the service's format, including the order of its keys. */
export function generationBody(method: PictureGenerationMethod, heldTickets: number) {
  // `heldTickets` is sent as `has_ticket_count` by every kind, next to the method's own
  // `hasTicket`.
  return { ...bodyOf(method, heldTickets), enableJsonEncode: method.kind === 't2iMulti' };
}

function bodyOf(
  method: PictureGenerationMethod,
  heldTickets: number,
): Omit<GenerationBody, 'enableJsonEncode'> {
  // Without a default case, a new kind that isn't handled here fails to compile, as the return
  // type excludes undefined.
  switch (method.kind) {
    case 'theme':
      return { path: 'picture/create/', requestBody: themeBody(method, heldTickets) };
    case 't2i':
      return { path: 'picture/create/', requestBody: t2iBody(method, heldTickets) };
    case 't2iMulti':
      return {
        path: 'v2/picture/multi-character-picture-create/',
        requestBody: t2iMultiBody(method, heldTickets),
      };
    case 'i2i':
      return { path: 'i2i/', requestBody: i2iBody(method, heldTickets) };
  }
}

/**
 * A theme sends its settings as JSON text inside a form field, and has no steps, scale or size
 * fields. Object literals keep the order in which their keys are written, so moving a line in any
 * of these bodies changes the request.
 */
function themeBody(method: ThemeGeneration, heldTickets: number): JsonMap {
  return {
    model: `${method.aiModelId}`,
    theme_id: method.themeId,
    avatar: `${method.avatar}`,
    ...characterField(method.characterId),
    json: method.jsonString,
    raw_json: method.rawJsonString,
    has_ticket: `${method.hasTicket}`,
    beauty_scope: realText(beautyScope(method)),
    is_translated: 'true',
    has_ticket_count: `${heldTickets}`,
    is_translation_success: `${method.isTranslationSuccess}`,
    is_ios: 'false',
  };
}

/**
 * Steps and scale are rounded to whole numbers: 24.5 steps become `25`. The spread puts
 * `character_id` between `avatar` and `has_ticket`, or adds nothing.
 */
function t2iBody(method: T2iGeneration, heldTickets: number): JsonMap {
  return {
    model: `${method.aiModelId}`,
    style: '1',
    style_id: '1',
    steps: `${Math.round(method.steps)}`,
    scales: `${Math.round(method.scale)}`,
    beauty_scope: realText(beautyScope(method)),
    text: method.prompt,
    raw_text: method.rawText,
    negative_text: method.negativePrompt,
    raw_negative_prompt: method.rawNegativePrompt,
    is_default_negative_prompts: `${method.isDefaultNegativePrompts}`,
    size: method.size,
    avatar: '0',
    ...characterField(method.characterId),
    has_ticket: `${method.hasTicket}`,
    is_translated: 'true',
    has_ticket_count: `${heldTickets}`,
    is_translation_success: `${method.isTranslationSuccess}`,
    style_source_image_urls: method.styleTransferSourceImageUrls,
    style_extraction_scale: realText(method.styleTransferScale),
    is_ios: 'false',
  };
}

/**
 * Width and height are cut, not rounded: 832.9 becomes `832`.
 */
function i2iBody(method: I2iGeneration, heldTickets: number): JsonMap {
  return {
    model: `${method.aiModelId}`,
    s3: method.s3,
    prompt: method.prompt,
    raw_character: method.rawCharacter,
    negative_prompt: method.negativePrompt,
    raw_negative_prompt: method.rawNegativePrompt,
    is_default_negative_prompts: `${method.isDefaultNegativePrompts}`,
    ...characterField(method.characterId),
    style: '1',
    strength: `${method.strength}`,
    width: `${Math.trunc(method.imageSize.width)}`,
    height: `${Math.trunc(method.imageSize.height)}`,
    has_ticket: `${method.hasTicket}`,
    is_translated: 'true',
    has_ticket_count: `${heldTickets}`,
    is_translation_success: `${method.isTranslationSuccess}`,
    is_ios: 'false',
  };
}

/**
 * The raw whole prompt is sent under two keys, `raw_character` and `raw_whole_prompt`. The beauty
 * scope stays a number here, so it skips `realText`.
 */
function t2iMultiBody(method: T2iMultiGeneration, heldTickets: number): JsonMap {
  return {
    model: method.aiModelId,
    scales: Math.round(method.scale),
    steps: Math.round(method.steps),
    width: method.width,
    height: method.height,
    is_nsfw: false,
    raw_character: method.rawWholePrompt,
    raw_negative_prompt: method.rawNegativePrompt,
    beauty_scope: beautyScope(method),
    has_ticket: method.hasTicket,
    has_ticket_count: heldTickets,
    whole_prompt: method.wholePrompt,
    raw_whole_prompt: method.rawWholePrompt,
    negative_prompt: method.negativePrompt,
    is_default_negative_prompts: method.isDefaultNegativePrompts,
    is_translation_success: method.isTranslationSuccess,
    character_data: [sideBody(method.left, 1), sideBody(method.right, 2)],
    // A string here too: the service accepts it everywhere.
    is_ios: 'false',
  };
}

/**
 * `layout` is the position in the picture, 1 for left and 2 for right. Each side reports the
 * success of its own translation, apart from that of the whole prompt.
 */
function sideBody(side: CharacterPrompt, layout: 1 | 2): JsonMap {
  return {
    character_id: side.characterId,
    prompt: side.prompt,
    raw_prompt: side.rawPrompt,
    layout,
    is_translation_success: side.isTranslationSuccess,
  };
}

/** Without a character the field is omitted, not empty. */
function characterField(characterId: number | undefined): JsonMap {
  return characterId === undefined ? {} : { character_id: `${characterId}` };
}

/**
 * Cut before the conversion, just as the selector cuts the number it displays: a slider at 99.7
 * shows 99 and sends the scope for 99, which is 0.01.
 */
function beautyScope(method: { readonly beautyScope: number }): number {
  return convertToBackendValue(Math.trunc(method.beautyScope));
}

/** The service tells real numbers from integers by their decimal point. */
function realText(value: number): string {
  // 1 becomes `1.0` and 0 becomes `0.0`, while 0.38 already has its point and stays as it is.
  return Number.isInteger(value) ? value.toFixed(1) : `${value}`;
}
