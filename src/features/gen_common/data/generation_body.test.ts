/*
 * Checks the exact requests built for text to image and for two-shots: path, encoding, key order
 * and number format. The tests share one method and vary single fields of it.
 */
import { expect, test } from 'vitest';
import type { T2iGeneration, T2iMultiGeneration } from '../domain/picture_generation_method';
import { generationBody } from './generation_body';

/**
 * The fractions tell the roundings apart: 24.5 steps round to 25, while 99.7 is cut to 99 and sent
 * as 0.01. Rounded to 100, it would be sent as 0.0.
 */
const t2i: T2iGeneration = {
  kind: 't2i',
  aiModelId: 3,
  hasTicket: true,
  isTranslationSuccess: true,
  isDefaultNegativePrompts: false,
  negativePrompt: 'blurry',
  rawNegativePrompt: 'ぼやけ',
  prompt: 'cat',
  rawText: '猫',
  steps: 24.5,
  scale: 7,
  size: '832,1216',
  beautyScope: 99.7,
  styleTransferSourceImageUrls: '',
  styleTransferScale: 1,
};

test('text to image is sent as form fields, in the order and number format of the service', () => {
  const { path, enableJsonEncode, requestBody } = generationBody(t2i, 2);
  expect([path, enableJsonEncode]).toEqual(['picture/create/', false]);
  // Compared as query strings, because an equality check on objects would ignore the order of the
  // keys.
  expect(new URLSearchParams(requestBody as Record<string, string>).toString()).toBe(
    new URLSearchParams([
      ['model', '3'],
      ['style', '1'],
      ['style_id', '1'],
      ['steps', '25'],
      ['scales', '7'],
      ['beauty_scope', '0.01'],
      ['text', 'cat'],
      ['raw_text', '猫'],
      ['negative_text', 'blurry'],
      ['raw_negative_prompt', 'ぼやけ'],
      ['is_default_negative_prompts', 'false'],
      ['size', '832,1216'],
      ['avatar', '0'],
      ['has_ticket', 'true'],
      ['is_translated', 'true'],
      ['has_ticket_count', '2'],
      ['is_translation_success', 'true'],
      ['style_source_image_urls', ''],
      ['style_extraction_scale', '1.0'],
      ['is_ios', 'false'],
    ]).toString(),
  );
  // The fixture has no character, so the list above lacks the field; with one, the id is sent as
  // text.
  const withCharacter = generationBody({ ...t2i, characterId: 12 }, 2).requestBody;
  expect(withCharacter.character_id).toBe('12');
});

// The scope is (100 - value) / 200 with two decimals: 25 gives 0.375, sent as 0.38, and 125 gives
// -0.125, sent as -0.13.
test.each([
  [0, '0.5'],
  [1, '0.49'],
  [25, '0.38'],
  [100, '0.0'],
  [125, '-0.13'],
  [200, '-0.5'],
])('the slider value %d becomes the beauty scope %s', (beautyScope, sent) => {
  expect(generationBody({ ...t2i, beautyScope }, 0).requestBody.beauty_scope).toBe(sent);
});

test('a two-shot is sent as JSON, the left character first', () => {
  const side = { prompt: 'smile', rawPrompt: '笑顔', isTranslationSuccess: true };
  const method: T2iMultiGeneration = {
    ...t2i,
    kind: 't2iMulti',
    width: 832,
    height: 1216,
    wholePrompt: 'two girls',
    rawWholePrompt: '二人の女の子',
    left: { ...side, characterId: 7 },
    right: { ...side, characterId: 8 },
  };
  const { enableJsonEncode, requestBody } = generationBody(method, 0);
  expect(enableJsonEncode).toBe(true);
  // Numbers stay numbers in JSON, unlike in the form. Only the listed keys are checked.
  expect(requestBody).toMatchObject({
    steps: 25,
    raw_character: '二人の女の子',
    beauty_scope: 0.01,
    is_ios: 'false',
    character_data: [
      { character_id: 7, layout: 1 },
      { character_id: 8, layout: 2 },
    ],
  });
});
