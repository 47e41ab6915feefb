/*
 * Checks by reading whether an earlier change took effect. The collection's details settle
 * deletions, edited texts and the person's own role, while changes to collectors or posts need a
 * search through a paged list.
 */
import { type Result, valueOrThrow } from '@/shared/domain/result';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { isNotFound } from '@/shared/network/network_exception';
import type { Ref } from '@/state';
import { postCollectionCoCollectorRepositoryProvider } from '../data/co_collector_repository';
import { postCollectionRepositoryProvider } from '../data/post_collection_repository';
import { canAddPosts } from '../domain/collector_role';
import type { LaterChange } from './collection_bus';

/** Whether the service shows that a change was made. Throws if that can't be read. */
export async function isChangeMade(ref: Ref, change: LaterChange): Promise<boolean> {
  const repository = ref.read(postCollectionRepositoryProvider);
  const details = await repository.getPostCollectionDetails(change.id);
  // This must come before valueOrThrow, which would throw on the same error. A collection that
  // isn't found confirms a deletion and no other kind of change.
  if (!details.ok && isNotFound(details.error)) return change.kind === 'deleted';
  const { name, caption, myRole } = valueOrThrow(details);

  const collector = (username: string) => {
    const collectors = ref.read(postCollectionCoCollectorRepositoryProvider);
    return findInPages(
      (page) => collectors.getCoCollectors(page, change.id),
      (person) => person.username === username,
    );
  };
  switch (change.kind) {
    // The details could be read, so the collection still exists.
    case 'deleted':
      return false;
    case 'edited':
      return name === change.texts.name && caption === change.texts.caption;
    case 'accepted':
    case 'joinedByLink':
      return canAddPosts(myRole);
    case 'declined':
      return myRole === 'rejectedInvitation';
    case 'invited':
      return (await collector(change.collector.username)) !== undefined;
    case 'roleChanged':
      return (await collector(change.username))?.role === change.role;
    case 'collectorRemoved':
      return (await collector(change.username)) === undefined;
    case 'postAdded':
    case 'postRemoved': {
      const listed = await findInPages(
        (page) => repository.getPostCollectionListWhenAddPost(page, change.pictureId),
        ({ postCollectionId }) => postCollectionId === change.id,
      );
      // If no page lists the collection, undefined equals neither true nor false, so both kinds
      // answer false. If it is listed with isAlreadyAdded false, postRemoved gives true and
      // postAdded gives false.
      return listed?.isAlreadyAdded === (change.kind === 'postAdded');
    }
  }
}

async function findInPages<T>(
  readPage: (page: number) => Promise<Result<PageWithList<T>>>,
  isWanted: (item: T) => boolean,
): Promise<T | undefined> {
  // Pages start at 1 and are read in turn until a match or the last page, so a match on page 3
  // costs three requests.
  for (let page = 1; ; page++) {
    const { items, hasNextPage } = valueOrThrow(await readPage(page));
    const found = items.find(isWanted);
    if (found !== undefined || !hasNextPage) return found;
  }
}
