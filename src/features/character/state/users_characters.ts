import { asyncProvider, family } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';

/** Another person's characters, by user name. */
export const usersCharactersProvider = family((username: string) =>
  asyncProvider(
    async (ref) => {
      const result = await ref.watch(characterRepositoryProvider).getCharacterList({ username });
      if (!result.ok) throw result.error;
      return result.value;
    },
    { name: 'usersCharactersProvider' },
  ),
);
