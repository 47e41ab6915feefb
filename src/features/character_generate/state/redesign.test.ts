/*
 * Runs whole registrations against the test service, from the first selection to the stored
 * character. One test changes a single option of an existing character while sessions expire in
 * between; the other repeats an attempt whose answer was lost. Both read the characters back from
 * the service, so they check what was stored and not just what was answered.
 */
import { expect, onTestFinished, test } from 'vitest';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import type { Result } from '@/shared/domain/result';
import { startTestClient } from '@/testing/test_client';
import { getCharacterPrompt } from '../data/catalogue';
import { CharacterGenerateRepository } from '../data/character_generate_repository';
import { selectOption } from '../domain/character_prompt_selection';
import { beginDesign } from './begin_design';
import { currentEntry, newDesign } from './design_state';

/**
 * Unwraps a result, so that a step that fails ends the test with its own error and not with a
 * confusing one later.
 */
async function accepted<T>(request: Promise<Result<T>>): Promise<T> {
  const result = await request;
  if (!result.ok) throw result.error;
  return result.value;
}

test('a redesign changes the newly selected options, and keeps the rest of the character', async () => {
  const { ref, signIn, close, service } = await startTestClient();
  // Moves the service's clock on by two hours. It is called between the steps, so the confirmation
  // and the registration each have to cope with an expired token.
  const expireAccessToken = () => service.world.clock.advance(2 * 60 * 60 * 1000);
  onTestFinished(close);
  await signIn('member@example.com');
  const designs = new CharacterGenerateRepository(ref);
  // A function, as the character is requested once before the redesign and once after it.
  const character = () => accepted(ref.read(characterRepositoryProvider).getCharacterDetail(1));
  const before = await character();
  const design = newDesign('guest');
  const catalogue = await getCharacterPrompt(ref);
  beginDesign(ref, design, catalogue, before, before.fullBodyS3);

  const ears = catalogue.get('ear')!.get('noCategory')!.at(-1)!;
  // Starts from the character's own selection, so everything but the ears stays as it was.
  const selection = selectOption(currentEntry(ref, design)!.selection, ears);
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
  // The characterId makes this a change of the character read above. Without one it would add
  // another.
  const registration = { avatarId: avatarId!, avatarName: '', characterId: 1, distortingImage };
  expireAccessToken();
  await accepted(designs.registerCharacterDesign(registration));

  // The expected list is the old one with only the ear option replaced, so the order of the
  // options is checked as well.
  expect((await character()).prompts!.map((option) => option.prompt_id)).toEqual(
    before.prompts!.map((option) => (option.category === 'EAR' ? ears.promptId : option.prompt_id)),
  );
});

test('a registration whose answer was lost takes the name of the next attempt', async () => {
  const client = await startTestClient();
  onTestFinished(client.close);
  const { ref } = client;
  await client.signIn('member@example.com');
  const designs = new CharacterGenerateRepository(ref);
  const design = newDesign('guest');
  beginDesign(ref, design, await getCharacterPrompt(ref));
  const { avatarId, distortingImage } = await accepted(
    designs.confirmCharacterDesign(currentEntry(ref, design)!),
  );
  // Both attempts register the same avatarId and differ only in the name.
  const register = (avatarName: string) =>
    designs.registerCharacterDesign({
      avatarId: avatarId!,
      avatarName,
      characterId: undefined,
      distortingImage,
    });
  // The service carries out the registration and only the answer is lost. The errors queued next
  // keep the client from finding that out, so the first attempt reports a failure.
  client.loseAnswer('/character/design-register/');
  client.answer('*', 500, '', 99);
  expect(await register('Nami')).toMatchObject({ ok: false });
  // Removes the errors that are left, or the second attempt would fail as well.
  client.service.interventions.clear();
  expect(await register('Umi')).toMatchObject({ ok: true });
  const { characters } = await accepted(ref.read(characterRepositoryProvider).getCharacterList());
  // The second name is there and the first is gone, so the repeated attempt renamed the character
  // and left no duplicate under the old name.
  expect(characters.map(({ avatarName }) => avatarName)).toContain('Umi');
  expect(characters.map(({ avatarName }) => avatarName)).not.toContain('Nami');
});
