import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import { DeferredListeners, type Unsubscribe } from '@/platform/listeners';
import { provider, type Ref } from '@/state';
import { postRepositoryProvider } from '../data/post_repository';
import type { Post } from '../domain/post';
import { applyChange, type PostUpdateParam } from '../domain/post_change';

export const onUpdatePostStreamProvider = provider(() => new DeferredListeners<PostUpdateParam>(), {
  name: 'onUpdatePostStreamProvider',
  keepAlive: 'device',
});

/** A post that the signed-in person has just published. */
export const onAddPostStreamProvider = provider(() => new DeferredListeners<Post>(), {
  name: 'onAddPostStreamProvider',
  keepAlive: 'device',
});

/** The picture id of a post that was deleted. */
export const onDeletePostStreamProvider = provider(() => new DeferredListeners<string>(), {
  name: 'onDeletePostStreamProvider',
  keepAlive: 'device',
});

/** Publishes the new values of a post, once the service has accepted them. */
export function publishPostUpdate(ref: Ref, pictureId: string, post: Partial<Post>): void {
  ref.read(onUpdatePostStreamProvider).emit({ pictureId, post });
}

/** For a change whose outcome only the service knows. A failed read changes nothing. */
export async function readPostAgain(ref: Ref, pictureId: string): Promise<void> {
  const post = await ref.read(postRepositoryProvider).getPost(pictureId);
  if (post.ok) publishPostUpdate(ref, pictureId, post.value);
}

/** Subscribes to the changes of posts: calls back with a function that applies each one. */
export function hearPostChanges(
  ref: Ref,
  onChange: (change: (post: Post) => Post) => void,
): Unsubscribe {
  const stopUpdates = ref.read(onUpdatePostStreamProvider).add((update) => {
    onChange((post) => applyChange(post, { kind: 'update', ...update }));
  });
  const stopFollows = ref.read(peopleChangesProvider).add((change) => {
    if (change.kind === 'follow') onChange((post) => applyChange(post, change));
  });
  const stopRenames = ref.listen(myProfileNotifierProvider, ({ username, name }, before) => {
    if (username === '' || (username === before?.username && name === before.name)) return;
    onChange((post) => applyChange(post, { kind: 'rename', userName: username, name }));
  });
  return () => {
    stopRenames();
    stopUpdates();
    stopFollows();
  };
}
