import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';

/** Another person's characters, by user name. */
export const usersCharactersProvider = family((username: string) =>
  asyncProvider(
    async (ref) =>
      valueOrThrow(await ref.watch(characterRepositoryProvider).getCharacterList({ username })),
    { name: 'usersCharactersProvider' },
  ),
);
