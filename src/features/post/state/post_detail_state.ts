/*
 * Loads a post by its picture id and keeps it current with the changes heard on the bus. The
 * related characters are a separate, plain read without such a subscription.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { asyncNotifierProvider, asyncProvider, family } from '@/state';
import { postRepositoryProvider } from '../data/post_repository';
import type { Post } from '../domain/post';
import { hearPostChanges } from './post_bus';

class PostDetailData extends FetchedNotifier<Post> {
  constructor(private readonly pictureId: string) {
    super();
  }

  override build(): Promise<Post> {
    // Subscribed before the load starts, so that a change published while the request is in flight
    // is not missed. Disposing of the provider ends the subscription.
    this.ref.onDispose(hearPostChanges(this.ref, (change) => this.change(change)));
    return super.build();
  }

  protected override fetch() {
    return this.ref.read(postRepositoryProvider).getPost(this.pictureId);
  }
}

/** A post by its picture id, loaded from the service and then updated by the bus. */
export const postDetailDataProvider = family((pictureId: string) =>
  asyncNotifierProvider(() => new PostDetailData(pictureId), { name: 'postDetailDataProvider' }),
);

export const postRelatedCharactersProvider = family((pictureId: string) =>
  asyncProvider(
    (ref) => ref.read(postRepositoryProvider).getRelatedCharacters(pictureId).then(valueOrThrow),
    { name: 'postRelatedCharactersProvider' },
  ),
);
