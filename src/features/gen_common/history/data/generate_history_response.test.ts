/*
 * Checks how one entry of the history is read, first the conversion of its values, then the
 * fallbacks for absent, null or unknown ones. Each case changes a few fields of a complete sample
 * entry.
 */
import { expect, test } from 'vitest';
import type { JsonMap } from '@/shared/model/json';
import { readGenerateHistory } from './generate_history_response';

/**
 * `data` is merged separately and placed last, so overrides for it must come as the second
 * argument: a `data` inside `entry` would be replaced.
 */
const read = (entry: JsonMap, data: JsonMap = {}) =>
  readGenerateHistory({
    picture_id: '7',
    s3: 'full',
    press_s3: 'small',
    time: '2026-01-02T03:04:05Z',
    upscale_status: 0,
    generate_method: 't2i',
    ...entry,
    data: { raw_character: 'cat', model: 3, ...data },
  });

test('the values of an entry are converted to the scales of the screens', () => {
  // A beauty scope of 0.25 becomes 200 * (0.5 - 0.25) = 50, and a strength of 0.5 becomes 50
  // percent.
  expect(read({}, { beauty_scope: 0.25, strength: 0.5, width: 832.0, i2itype: 2 })).toMatchObject({
    pictureId: '7',
    rawImageUrl: 'full',
    previewImageUrl: 'full',
    compressedImageUrl: 'small',
    time: new Date(Date.UTC(2026, 0, 2, 3, 4, 5)),
    rawPrompt: 'cat',
    beautyScope: 50,
    strength: 50,
    width: 832,
    i2iType: 'depth',
  });
  // An absent beauty scope counts as 0, the middle of the slider.
  expect(read({}).beautyScope).toBe(100);
});

test('an entry may lack what the service omits or does not know yet', () => {
  const unfinished = read({ s3: null, press_s3: null, raw_picture: null });
  expect(unfinished).toMatchObject({
    rawImageUrl: '',
    previewImageUrl: '',
    compressedImageUrl: '',
  });
  expect(read({ raw_picture: '' }).rawImageUrl).toBe('full');
  expect(read({ raw_picture: 'unedited' }).rawImageUrl).toBe('unedited');
  // The method is compared case-sensitively, so "I2I" falls back to theme just as null does.
  expect(['i2i', 'I2I', null].map((generate_method) => read({ generate_method }).type)).toEqual([
    'i2i',
    'theme',
    'theme',
  ]);
  // 4 and -1 lie outside the table of codes, while 2.7 is cut to 2.
  expect([4, -1, 2.7].map((upscale_status) => read({ upscale_status }).upScaleStatus)).toEqual([
    'notUpScaled',
    'notUpScaled',
    'upScaleCompletedAndReplaced',
  ]);
  expect([0, 1, 5].map((i2itype) => read({}, { i2itype }).i2iType)).toEqual([
    'normal',
    'canny',
    'normal',
  ]);
});
