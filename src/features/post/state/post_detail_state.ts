import { AsyncNotifier, asyncNotifierProvider, asyncProvider, family } from '@/state';
import { postRepositoryProvider } from '../data/post_repository';
import type { Post } from '../domain/post';
import { hearPostChanges } from './post_bus';

class PostDetailData extends AsyncNotifier<Post> {
  /** The answer on its way may not know of these. */
  readonly #changesInFlight: ((post: Post) => Post)[] = [];

  constructor(private readonly pictureId: string) {
    super();
  }

  override async build(): Promise<Post> {
    this.ref.onDispose(hearPostChanges(this.ref, (change) => this.#apply(change)));
    const result = await this.ref.read(postRepositoryProvider).getPost(this.pictureId);
    if (!result.ok) throw result.error;
    return this.#changesInFlight.reduce((post, change) => change(post), result.value);
  }

  #apply(change: (post: Post) => Post): void {
    const { state } = this;
    if (state.kind === 'loading') this.#changesInFlight.push(change);
    if (state.value === undefined) return;
    const value = change(state.value);
    if (value !== state.value) this.state = { ...state, value };
  }
}

/** A post as the service has it, by its picture id. It follows the bus from then on. */
export const postDetailDataProvider = family((pictureId: string) =>
  asyncNotifierProvider(() => new PostDetailData(pictureId), { name: 'postDetailDataProvider' }),
);

export const postRelatedCharactersProvider = family((pictureId: string) =>
  asyncProvider(
    async (ref) => {
      const result = await ref.read(postRepositoryProvider).getRelatedCharacters(pictureId);
      if (!result.ok) throw result.error;
      return result.value;
    },
    { name: 'postRelatedCharactersProvider' },
  ),
);
