import { expect, onTestFinished, test } from 'vitest';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import type { Result } from '@/shared/domain/result';
import { startTestClient } from '@/testing/test_client';
import { getCharacterPrompt } from '../data/catalogue';
import { CharacterGenerateRepository } from '../data/character_generate_repository';
import { selectOption } from '../domain/character_prompt_selection';
import { beginDesign, currentEntry } from './design_state';

async function accepted<T>(request: Promise<Result<T>>): Promise<T> {
  const result = await request;
  if (!result.ok) throw result.error;
  return result.value;
}

test('a redesign changes the newly selected options, and keeps the rest of the character', async () => {
  const { ref, signIn, close, service } = await startTestClient();
  const expireAccessToken = () => service.world.clock.advance(2 * 60 * 60 * 1000);
  onTestFinished(close);
  await signIn('member@example.com');
  const designs = new CharacterGenerateRepository(ref);
  const character = () => accepted(ref.read(characterRepositoryProvider).getCharacterDetail(1));
  const before = await character();
  const catalogue = await getCharacterPrompt(ref);
  beginDesign(ref, catalogue, before, before.fullBodyS3);

  const ears = catalogue.get('ear')!.get('noCategory')!.at(-1)!;
  const selection = selectOption(currentEntry(ref)!.selection, ears);
  const pictureId = await accepted(designs.generateCharacter(selection));
  expireAccessToken();
  const { avatarId, distortingImage } = await accepted(
    designs.confirmCharacterDesign({
      selection,
      standingImage: { pictureId },
      distortingImage: {},
      isOriginal: false,
    }),
  );
  const registration = { avatarId: avatarId!, avatarName: '', characterId: 1, distortingImage };
  expireAccessToken();
  await accepted(designs.registerCharacterDesign(registration));

  expect((await character()).prompts!.map((option) => option.prompt_id)).toEqual(
    before.prompts!.map((option) => (option.category === 'EAR' ? ears.promptId : option.prompt_id)),
  );
});
