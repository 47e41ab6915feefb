/*
 * Drives `PagedAsyncStateNotifier` through a `Feed` whose requests stay open until a test answers
 * them, so that each test decides what happens while a page is in flight. `openFeed` starts with
 * page 1 already requested, and `answer` settles the oldest open request. The tests then compare
 * the ids on show, the status and the page numbers asked for.
 */
import { expect, test } from 'vitest';
import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, success } from '@/shared/domain/result';
import { Container, notifierProvider } from '@/state';
import { PagedAsyncStateNotifier } from './paged_async_state_notifier';
import { type Identifiable, isItemEmpty, type PageWithList } from './paged_async_value';

interface Post extends Identifiable {
  readonly isLiked?: boolean;
}

class Feed extends PagedAsyncStateNotifier<Post> {
  readonly asked: number[] = [];
  /**
   * The resolvers of the open requests, oldest first.
   */
  readonly #answers: ((answer: Result<PageWithList<Post>>) => void)[] = [];

  protected override fetch(page: number) {
    this.asked.push(page);
    return new Promise<Result<PageWithList<Post>>>((resolve) => {
      this.#answers.push(resolve);
    });
  }

  add(contentId: string) {
    this.putFirst({ contentId });
  }

  like(contentId: string) {
    this.updateItem(contentId, (post) => ({ ...post, isLiked: true }));
  }

  delete(contentId: string) {
    this.removeItem(contentId);
  }

  async answer(answer: Result<PageWithList<Post>>) {
    this.#answers.shift()?.(answer);
    // The timer fires after the pending promise callbacks, so `#load` has stored the answer by the
    // time this returns.
    await new Promise((resolve) => setTimeout(resolve));
  }
}

function openFeed() {
  const container = new Container();
  const feedProvider = notifierProvider(() => new Feed());
  container.listen(feedProvider, () => {});
  const feed = container.notifier(feedProvider);
  const state = () => container.read(feedProvider);
  const ids = () => state().items.map(({ contentId }) => contentId);
  return { container, feedProvider, feed, state, ids };
}

/**
 * Each character becomes one item: 'aba' gives the ids a, b and a.
 */
function page(ids: string, more: Partial<PageWithList<Post>> = {}) {
  const items = [...ids].map((contentId) => ({ contentId }));
  return success({ items, hasNextPage: true, ...more });
}

const offline = failure(new AppException({ message: 'systemError', code: 'unknown' }));

test('pages follow one another, without repeats and one request at a time', async () => {
  const { feed, state, ids } = openFeed();
  expect(state().fetchStatus.kind).toBe('loading');
  expect(isItemEmpty(state())).toBe(false);
  // Page 1 is still loading, so this returns without a request and the await can't hang.
  await feed.fetchNextPage();
  await feed.answer(page('aba', { nextCursorValue: 'x' }));
  expect(ids()).toEqual(['a', 'b']);

  void feed.fetchNextPage();
  // The call before has already set the status to 'paging', so this one and the refresh return at
  // once, and page 2 is asked for once.
  void feed.fetchNextPage();
  await feed.refresh();
  expect(feed.asked).toEqual([1, 2]);
  await feed.answer(page('bcd', { hasNextPage: false }));
  expect(ids()).toEqual(['a', 'b', 'c', 'd']);
  expect(state().fetchStatus.kind).toBe('lastData');
  // The cursor 'x' of page 1 must not survive a page that brings none.
  expect(state().nextCursorValue).toBeUndefined();
  await feed.fetchNextPage();
  expect(feed.asked).toEqual([1, 2]);
});

test('a failed next page keeps the items and is asked for again', async () => {
  const { feed, state, ids } = openFeed();
  await feed.answer(page('ab'));
  void feed.fetchNextPage();
  await feed.answer(offline);
  expect(state().fetchStatus.kind).toBe('pagingError');
  expect(ids()).toEqual(['a', 'b']);
  // The page number advances only after a success, so page 2 is requested again.
  void feed.fetchNextPage();
  await feed.answer(page('c'));
  expect(feed.asked).toEqual([1, 2, 2]);
  expect(ids()).toEqual(['a', 'b', 'c']);
});

test('a failed first page waits for a refresh', async () => {
  const { feed, state } = openFeed();
  await feed.answer(offline);
  expect(state().fetchStatus.kind).toBe('error');
  // 'error' is not a status that `fetchNextPage` starts from, unlike 'pagingError'.
  await feed.fetchNextPage();
  expect(feed.asked).toEqual([1]);
  void feed.refresh();
  await feed.answer(page('', { hasNextPage: false }));
  expect(isItemEmpty(state())).toBe(true);
});

test('what is changed while a page is on its way holds for that page too, and for no later one', async () => {
  const { feed, state, ids } = openFeed();
  const liked = () => state().items.flatMap(({ contentId, isLiked }) => (isLiked ? contentId : []));
  // The list is still empty, so only the added c shows. The like and the deletion wait for the
  // page: abcd becomes a, c, d with a liked, and the c in front drops the repeat.
  feed.add('c');
  feed.like('a');
  feed.delete('b');
  await feed.answer(page('abcd'));
  expect(ids()).toEqual(['c', 'a', 'd']);

  void feed.fetchNextPage();
  feed.delete('d');
  feed.like('e');
  // The new a goes to the front and replaces the liked one, so a is missing from the likes below.
  // From the page cde, the edits remove d and like c and e.
  feed.add('a');
  feed.like('c');
  await feed.answer(page('cde'));
  expect(ids()).toEqual(['a', 'c', 'e']);
  expect(liked()).toEqual(['c', 'e']);

  void feed.refresh();
  // The refresh emptied the list and the queued edits, so d returns and e is no longer liked.
  await feed.answer(page('de'));
  expect(ids()).toEqual(['d', 'e']);
  expect(liked()).toEqual([]);
});

test('an answer to a list that has started anew is dropped', async () => {
  const { container, feedProvider, feed, ids } = openFeed();
  await feed.answer(page('ab'));
  void feed.fetchNextPage();
  container.invalidate(feedProvider);
  // `feed` is still the notifier from before the invalidation, so its answer doesn't reach the
  // list that the container now shows.
  await feed.answer(page('old'));
  expect(ids()).toEqual([]);
  await container.notifier(feedProvider).answer(page('new'));
  expect(ids()).toEqual(['n', 'e', 'w']);
});
