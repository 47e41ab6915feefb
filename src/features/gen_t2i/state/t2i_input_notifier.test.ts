import { expect, test, vi } from 'vitest';
import {
  type CharacterRepository,
  characterRepositoryProvider,
} from '@/features/character/data/character_repository';
import { readCharacter } from '@/features/character/data/character_response';
import type { Character } from '@/features/character/domain/character';
import { charactersProvider } from '@/features/character/state/characters';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import type { T2iInitialInput } from '../domain/t2i_input';
import { t2iInputProvider } from './t2i_input_notifier';

const character = (id: number, icon = ''): Character =>
  readCharacter({
    character_id: id,
    avatar_id: id,
    s3: icon,
    avatar_name: `Character ${id}`,
    is_main: false,
    order: id,
  });
const [a, b, c] = [character(1), character(2), character(3)] as const;

/** The list is only loaded when a test does it. */
const repository = {
  getCharacterList: () => new Promise(() => {}),
} as unknown as CharacterRepository;

function openScreen(initial: T2iInitialInput = {}) {
  const container = new Container([
    override(preferenceProvider, memoryPreferences()),
    override(remoteConfigProvider, fixedRemoteConfig()),
    override(characterRepositoryProvider, repository),
  ]);
  const input = t2iInputProvider(initial);
  container.listen(input, () => {});
  const ids = () => container.read(input).characters.slots?.map((slot) => slot?.characterId);
  return { container, input, ids, notifier: container.notifier(input) };
}

test('the first character is selected once the list is loaded, and only then', () => {
  const { container, ids } = openScreen();
  expect(ids()).toEqual([]);
  container.notifier(charactersProvider).setCharacters([a, b]);
  expect(ids()).toEqual([1]);
});

test('two characters keep their sides, and one that was refetched is still the same', () => {
  const { notifier, ids } = openScreen({ initialCharacters: [a], initialIsTwoShot: true });
  const onMaxSelected = vi.fn();
  const tap = (tapped: Character) => notifier.onCharacterSelected(tapped, { onMaxSelected });
  tap(b);
  tap(c);
  expect(ids()).toEqual([1, 2]);
  expect(onMaxSelected).toHaveBeenCalledOnce();
  tap(character(1, 'https://storage.example.com/icon.webp'));
  expect(ids()).toEqual([undefined, 2]);
  tap(c);
  expect(ids()).toEqual([3, 2]);
  notifier.onCharacterSelected(a, { onMaxSelected, replaceCharacter: character(2, 'icon') });
  expect(ids()).toEqual([3, 1]);
  notifier.swapPromptAndCharacters();
  expect(ids()).toEqual([1, 3]);
  tap(a);
  tap(c);
  notifier.onIsTwoShotUpdated(false, b);
  expect(ids()).toEqual([2]);
});

test('the prompts of two characters are appended to the whole one, with separators', () => {
  const { container, input, ids, notifier } = openScreen({
    initialCharacters: [a, b],
    initialIsTwoShot: true,
  });
  notifier.updatePrompts({ whole: 'park, ', left: '1girl', right: 'smile' });
  notifier.swapPromptAndCharacters();
  notifier.onIsTwoShotUpdated(false, a);
  expect(container.read(input).prompts).toEqual({
    whole: 'park, smile, 1girl',
    left: '',
    right: '',
  });
  expect(ids()).toEqual([2]);
  notifier.onUseCharacterButtonTapped(false, a);
  expect(ids()).toBeUndefined();
});

const model: AiModel = {
  id: 2,
  name: 'Model',
  explanatoryImage: '',
  targetUser: '',
  features: ['t2i'],
  recommendationLevel: 'neutral',
  stepLimits: { min: 4, recommendedMin: 6, recommendedMax: 11, max: 12 },
  scaleLimits: { min: 1, recommendedMin: 2, recommendedMax: 4, max: 6 },
  beautyScopeLimits: { min: -0.5, recommendedMin: 0, recommendedMax: 0.25, max: 0.5 },
  supportsBeautyScope: true,
  supportsCustomSize: true,
  supportsStyleTransfer: false,
  supportsMultiCharacter: false,
};

test('another model sets its own values, and keeps the initial ones if it allows them', () => {
  const fresh = openScreen();
  fresh.notifier.followModel(model);
  expect(fresh.container.read(fresh.input)).toMatchObject({
    steps: 8,
    scale: 3,
    beautyScope: 100,
    imageSize: { width: 512, height: 768 },
  });

  const remade = openScreen({
    initialSteps: 10,
    initialScale: 9,
    initialBeautyScope: 130,
    initialSize: { width: 640, height: 704 },
  });
  remade.notifier.followModel(model);
  expect(remade.container.read(remade.input)).toMatchObject({
    steps: 10,
    scale: 6,
    beautyScope: 130,
    imageSize: { width: 640, height: 704 },
  });
  remade.notifier.followModel({ ...model, supportsCustomSize: false });
  expect(remade.container.read(remade.input).imageSize).toEqual({ width: 832, height: 1216 });
});

test('two overlapping picks result in three style pictures', () => {
  const { container, input, notifier } = openScreen();
  notifier.addStyleImageUrls(['a', 'b']);
  notifier.addStyleImageUrls(['c', 'd', 'e']);
  notifier.clearStyleImageUrls(1);
  expect(container.read(input).styleImageUrls).toEqual(['a', 'c']);
});
