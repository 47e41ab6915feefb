import { family, Notifier, notifierProvider } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import { type CharacterListResponse, emptyCharacterList } from '../domain/character_list_response';

class UsersCharactersStateNotifier extends Notifier<CharacterListResponse> {
  constructor(private readonly username: string) {
    super();
  }

  override build(): CharacterListResponse {
    void this.#load();
    return emptyCharacterList;
  }

  async #load(): Promise<void> {
    const repository = this.ref.read(characterRepositoryProvider);
    const result = await repository.getCharacterList({ username: this.username });
    if (!result.ok) throw result.error;
    this.state = result.value;
  }
}

/** Another person's characters, by user name. */
export const usersCharactersProvider = family((username: string) =>
  notifierProvider(() => new UsersCharactersStateNotifier(username), {
    name: 'usersCharactersProvider',
  }),
);
