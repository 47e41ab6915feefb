/*
 * Runs both prepare functions with a test client and compares the body of the recorded request
 * with the format of the service. Before each test a new client is started and signed in, and the
 * diamond state is loaded. A test then builds its settings with inputOf, prepares an order and
 * hands it to received, which sends it and reads back the first request on the given path.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { PictureGenerationMethod } from '@/features/gen_common/domain/picture_generation_method';
import { requestedPicture } from '@/features/gen_common/domain/requested_picture';
import { getNegativePrompt } from '@/features/gen_common/prompt/data/negative_prompt';
import { beginOrder } from '@/features/gen_common/state/picture_order';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import type { BuildContext } from '@/router';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import type { T2iInitialInput } from '../domain/t2i_input';
import { t2iInputProvider } from '../state/t2i_input_notifier';
import { prepareT2i, prepareTwoShot } from './prepare_t2i';

const press = { hasTicket: true, aiModelId: 3 };

let client: TestClient;
let context: BuildContext;

beforeEach(async () => {
  // This 60 belongs to the style_extraction_scale of 0.6 expected in the first test.
  const config = fixedRemoteConfig({ style_extraction_scale_default_value: 60 });
  client = await startTestClient([override(remoteConfigProvider, config)]);
  await client.signIn('member@example.com');
  const overlay = { insert: () => ({ close() {} }) };
  context = { ...client.context, overlay } as unknown as BuildContext;
  client.ref.listen(asyncDiamondProvider, () => {});
  // Waits until the diamond state is loaded, so that no test starts without it.
  await client.ref.future(asyncDiamondProvider);
});
afterEach(() => client.close());

/**
 * The values of a test come after the defaults in the spread and override them. read fetches the
 * input anew at each call, so it has to be called after the updates a test makes.
 */
function inputOf(initial: T2iInitialInput) {
  const input = t2iInputProvider({
    initialSteps: 28,
    initialScale: 7.5,
    initialBeautyScope: 150,
    initialNegativePrompt: 'blurry',
    ...initial,
  });
  client.ref.listen(input, () => {});
  return { notifier: client.ref.notifier(input), read: () => client.ref.read(input) };
}

/**
 * If the list can't be fetched it is empty, and the characters taken from it are undefined.
 */
async function ownCharacters() {
  const list = await client.ref.read(characterRepositoryProvider).getCharacterList();
  return list.ok ? list.value.characters : [];
}

/** What the service receives, as entries, since the order of the keys matters. */
async function received(path: string, order: Promise<PictureGenerationMethod | undefined>) {
  // The aiModelId of 1 is only that of the picture the order is begun for. The model in the
  // expected bodies is 3, from press.
  const picture = requestedPicture('', 't2i', { aiModelId: 1 });
  const answer = await beginOrder(client.ref, picture, '').send((await order)!);
  expect(answer.ok).toBe(true);
  // Entries form an array, which toEqual compares by position, so a moved key fails the test just
  // as a wrong value does.
  return Object.entries(client.requests(path)[0]!.body as object);
}

test('a picture with one character is sent in the format of the service', async () => {
  const [first] = await ownCharacters();
  const { read } = inputOf({ initialCharacters: [first], initialText: '猫, [smile:1.2]' });
  const order = prepareT2i(context, client.ref, press, read());
  // Here every value is text. The scale of 7.5 arrives as 8 and the beauty scope of 150 as -0.25,
  // though prepareT2i copies both unchanged, so they are converted outside it. No size was given,
  // and 832,1216 is the default among the newer presets.
  expect(await received('/picture/create/', order)).toEqual([
    ['model', '3'],
    ['style', '1'],
    ['style_id', '1'],
    ['steps', '28'],
    ['scales', '8'],
    ['beauty_scope', '-0.25'],
    ['text', 'cat, (smile)1.2'],
    ['raw_text', '猫, [smile:1.2]'],
    ['negative_text', 'blurry'],
    ['raw_negative_prompt', 'blurry'],
    ['is_default_negative_prompts', 'true'],
    ['size', '832,1216'],
    ['avatar', '0'],
    ['character_id', `${first!.characterId}`],
    ['has_ticket', 'true'],
    ['is_translated', 'true'],
    ['has_ticket_count', '4'],
    ['is_translation_success', 'true'],
    ['style_source_image_urls', ''],
    ['style_extraction_scale', '0.6'],
    ['is_ios', 'false'],
  ]);
  // The negative prompt that was used can be read back after the order.
  expect(getNegativePrompt(client.ref)).toBe('blurry');
});

test('a picture with two characters is sent with the prompt of each side', async () => {
  const [left, right] = await ownCharacters();
  const { notifier, read } = inputOf({
    initialCharacters: [left, right],
    initialText: '二人, ',
    initialIsTwoShot: true,
  });
  // Sets the two sides only. The whole prompt keeps its initial text, as raw_whole_prompt shows
  // below.
  notifier.updatePrompts({ left: '猫', right: '' });
  const order = prepareTwoShot(context, client.ref, press, read());
  // The empty right prompt still gets its entry, since an empty text is not a stop. Unlike in the
  // format for one character, numbers and flags are mostly not turned into text, and the
  // characters are told apart by layout, 1 for left and 2 for right.
  expect(await received('/v2/picture/multi-character-picture-create/', order)).toEqual([
    ['model', 3],
    ['scales', 8],
    ['steps', 28],
    ['width', 832],
    ['height', 1216],
    ['is_nsfw', false],
    ['raw_character', '二人, '],
    ['raw_negative_prompt', 'blurry'],
    ['beauty_scope', -0.25],
    ['has_ticket', true],
    ['has_ticket_count', 4],
    ['whole_prompt', expect.any(String)],
    ['raw_whole_prompt', '二人, '],
    ['negative_prompt', 'blurry'],
    ['is_default_negative_prompts', true],
    ['is_translation_success', true],
    [
      'character_data',
      [
        {
          character_id: left!.characterId,
          prompt: 'cat',
          raw_prompt: '猫',
          layout: 1,
          is_translation_success: true,
        },
        {
          character_id: right!.characterId,
          prompt: '',
          raw_prompt: '',
          layout: 2,
          is_translation_success: true,
        },
      ],
    ],
    ['is_ios', 'false'],
  ]);
});
