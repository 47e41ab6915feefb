/*
 * Tests the comment list's notifier and the draft of an unsent comment against a test client whose
 * answers can be refused or lost. Each test starts signed in with the list loaded, changes it
 * through the notifier, and compares a short text sketch of the result. Several changes finish in
 * the background after their call returns, so those results are polled for. Others are held up
 * inside a mocked repository method to fix the order of events.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { AppException } from '@/shared/domain/app_exception';
import { failure, success, valueOrThrow } from '@/shared/domain/result';
import { hasUnsentDraft } from '@/shared/model/unsent_drafts';
import { startTestClient, type TestClient } from '@/testing/test_client';
import {
  PostCommentRepository,
  postCommentRepositoryProvider,
} from '../data/post_comment_repository';
import type { Comment } from '../domain/comment';
import { commentDraftProvider } from './comment_draft';
import { postCommentsProvider } from './post_comments';

const pictureId = 'hana-rain';
const provider = postCommentsProvider(pictureId);

let client: TestClient;
// The listener stays for the whole test, and the first load is awaited because list() relies on a
// value being there.
beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
  client.ref.listen(provider, () => {});
  await client.ref.future(provider);
});
// The draft test switches to fake timers, which must not leak into the next test.
afterEach(() => {
  vi.useRealTimers();
  return client.close();
});

/**
 * These are functions because each test has its own client, and because the list is replaced with
 * every change.
 */
const notifier = () => client.ref.notifier(provider);
const list = () => client.ref.read(provider).value!.comments;
/**
 * Finds a reply only if its thread is open or it is listed by itself. The result is a snapshot
 * that keeps its old isHidden after a change.
 */
const named = (body: string) =>
  list()
    .flatMap((comment) => [comment, ...comment.childComments])
    .find((comment) => comment.body === body)!;

/** E.g. "A2(a b) -B": the number of replies, the opened ones, and a dash for hidden entries. */
function sketch(comments: readonly Comment[] = list()): string {
  // A count of 0 is left out, so a comment without replies is just "B".
  const of = ({ isHidden, body, replyCount, isReplyOpen, childComments }: Comment) =>
    `${isHidden ? '-' : ''}${body}${replyCount || ''}${isReplyOpen ? `(${sketch(childComments)})` : ''}`;
  return comments.map(of).join(' ');
}

/**
 * Written one after the other to get a fixed order. The replies are also read in the background,
 * hence the poll at the end.
 */
async function writeThread(): Promise<void> {
  for (const body of ['A', 'B']) await notifier().postComment(body);
  for (const body of ['a', 'b']) await notifier().postReply(named('A').commentId, body, undefined);
  await expect.poll(sketch).toBe('A2(a b) B');
}

test('hiding and showing move comments and replies between the sections', async () => {
  await writeThread();
  // Each row starts from the list that the row before it left. Hiding "a" lowers the count of "A"
  // from 2 to 1 and lists "a" by itself; showing it again needs "A" to be visible.
  for (const [body, outcome, after] of [
    ['a', 'hide', 'A1(b) B -a'],
    ['A', 'hide', 'B -A1(-b) -a'],
    ['a', 'noParentComment', 'B -A1(-b) -a'],
    ['b', 'noParentComment', 'B -A1(-b) -a'],
    ['A', 'show', 'A1(b) B -a'],
    ['a', 'show', 'A2(a b) B'],
  ] as const) {
    expect([await notifier().hideChange(named(body)), sketch()]).toEqual([outcome, after]);
  }
  // Of the six steps, the two that end in noParentComment return before a request is sent.
  expect(client.requests('/comment/hide/')).toHaveLength(4);
});

test('one hiding request is in flight at a time, and the list reloads if it cannot apply the result', async () => {
  await writeThread();
  // This snapshot says "not hidden" in all three calls below, also after "B" has been hidden.
  const visible = named('B');
  const twice = [notifier().hideChange(visible), notifier().hideChange(visible)];
  expect(await Promise.all(twice)).toEqual(['hide', 'hide']);

  // The request names only the comment, so sending it again shows "B". The snapshot no longer fits
  // the list, which is why the new state comes from a reload.
  expect(await notifier().hideChange(visible)).not.toBe('error');
  await expect.poll(sketch).toBe('A2(a b) B');
});

test('a comment whose hiding nobody could tell is not shown again by the next attempt', async () => {
  await writeThread();
  // The hiding reaches the backend but its answer doesn't, and the list that could tell is refused
  // as well.
  client.loseAnswer('/comment/hide/');
  client.answer('/comment/get/', 500);
  expect(await notifier().hideChange(named('B'))).toBe('error');
  // The second attempt learns from the list that "B" is already hidden. Another request would have
  // flipped it back, so the count below stays at 1.
  expect([await notifier().hideChange(named('B')), sketch()]).toEqual(['hide', 'A2(a b) -B']);
  expect(client.requests('/comment/hide/')).toHaveLength(1);
});

test('a deleted reply lowers the count, and a deleted comment takes hidden replies along', async () => {
  await writeThread();
  await notifier().deleteComment(named('a'));
  expect(sketch()).toBe('A1(b) B');
  // The hidden "b" becomes an entry of its own outside the thread of "A", and still has to go when
  // "A" is deleted.
  await notifier().hideChange(named('b'));
  await notifier().deleteComment(named('A'));
  expect(sketch()).toBe('B');
});

test('the reload after a comment adds what others wrote, and keeps the list meanwhile', async () => {
  await writeThread();
  await notifier().hideChange(named('B'));
  // Posted past the notifier, as another person's comment would be, so the list doesn't know of
  // "C" until it reloads.
  await client.ref.read(postCommentRepositoryProvider).post(pictureId, { body: 'C' });
  await notifier().postComment('D');
  // "D" is added from its own answer, before the reload brings "C".
  expect([client.ref.read(provider).kind, sketch()]).toEqual(['data', 'A2(a b) D -B']);
  await expect.poll(sketch).toBe('A2(a b) C D -B');
});

test('a load that was answered before a change was accepted is made again', async () => {
  await writeThread();
  // Taken before the spy is set, so that the mock can still call the real method.
  const { getComments } = PostCommentRepository.prototype;
  vi.spyOn(PostCommentRepository.prototype, 'getComments').mockImplementationOnce(async function (
    this: PostCommentRepository,
    id,
  ) {
    const answer = await getComments.call(this, id);
    // The deletion is accepted between the backend's answer and its delivery, so that answer still
    // contains "B".
    await notifier().deleteComment(named('B'));
    return answer;
  });
  await notifier().loadAfresh();
  // Loading afresh also closes the opened thread, so the replies are only counted.
  expect(sketch()).toBe('A2');
});

test('an unsent comment waits until the field is free, even after the sheet is closed', async () => {
  const drafts = commentDraftProvider(pictureId);
  const draft = client.ref.notifier(drafts);
  const text = () => client.ref.read(drafts).text;
  const replyTo = { commentId: 1, name: 'Amy' };
  const refusal = async () => failure(AppException.fromRawException('offline'));
  // Sends "first", changes the field while it is under way, and then waits for the refusal.
  const refuseWhileWriting = async (next: string) => {
    draft.change({ text: 'first', replyTo });
    const sending = draft.send(refusal);
    draft.change({ text: next, replyTo: undefined });
    await sending;
  };

  expect(hasUnsentDraft(client.ref)).toBe(false);
  // The field is empty when the refusal arrives, so the text returns at once, together with the
  // comment it answers.
  await refuseWhileWriting('');
  expect(client.ref.read(drafts)).toEqual({ text: 'first', replyTo });
  expect(hasUnsentDraft(client.ref)).toBe(true);

  // Now the field is taken: "second" stays, and "first" waits until "second" is sent.
  await refuseWhileWriting('second');
  expect(text()).toBe('second');
  const sending = draft.send(async () => success('second'));
  expect(text()).toBe('first');
  await sending;
  expect(text()).toBe('first');

  // With the field emptied by hand, the waiting text returns only after a delay, which the fake
  // timers skip.
  vi.useFakeTimers();
  await refuseWhileWriting('begun');
  draft.change({ text: '' });
  await vi.runAllTimersAsync();
  expect(text()).toBe('first');
});

test('the same words twice are two comments, also if the first is still being sent', async () => {
  // Both calls start before either has an answer, and equal words must not make them share one.
  await Promise.all([notifier().postComment('Yes'), notifier().postComment('Yes')]);
  expect(sketch()).toBe('Yes Yes');
});

test('a comment in doubt leaves the field once it is found, and the next is a new one', async () => {
  // Finding a posted comment compares its username with the profile, which therefore has to be
  // loaded.
  await getMyProfile(client.ref);
  const drafts = commentDraftProvider(pictureId);
  const draft = client.ref.notifier(drafts);
  const press = () => draft.send(({ text }) => notifier().postComment(text));
  // The comment is stored, but neither its answer nor the list can confirm it, so the text has to
  // stay in the field.
  client.loseAnswer('/comment/post/');
  client.answer('/comment/get/', 500);
  draft.change({ text: 'Yes' });
  expect(await press()).toMatchObject({ ok: false });
  expect(client.ref.read(drafts).text).toBe('Yes');

  // The field empties without another press once the comment is found. The longer timeout leaves
  // time for that.
  await expect.poll(() => client.ref.read(drafts).text, { timeout: 5000 }).toBe('');
  draft.change({ text: 'Yes' });
  await press();
  expect(sketch()).toBe('Yes Yes');
});

test('a reply to a comment whose replies cannot be read is posted, and hides none of them', async () => {
  await writeThread();
  // Closes the thread, so the ids of "a" and "b" are no longer in the list.
  await notifier().loadAfresh();
  client.answer('/reply/get/', 500, '', 2);
  const parentId = named('A').commentId;
  expect((await notifier().postReply(parentId, 'c', undefined)).ok).toBe(true);
  // The count rises from 2 to 3 but the thread stays closed, as opening it with "c" alone would
  // hide "a" and "b".
  expect(sketch()).toBe('A3 B');
  await expect.poll(() => client.requests('/reply/get/').length).toBe(2);
  await notifier().getReply(parentId);
  expect(sketch()).toBe('A3(a b c) B');
});

test.each(['open', 'closed'])(
  'in an %s thread, a lost answer counts for the new reply only, even after a deletion',
  async (thread) => {
    await getMyProfile(client.ref);
    await writeThread();
    const { commentId: parentId } = named('A');
    const deleted = named('a');
    const replies = client.ref.read(postCommentRepositoryProvider);
    const bodies = async () =>
      valueOrThrow(await replies.getReply(pictureId, parentId)).map(({ body }) => body);
    // Loading afresh closes the thread; otherwise its replies stay in the list with their ids.
    if (thread === 'closed') await notifier().loadAfresh();

    // This reply is refused and not stored, so the "b" found below is the older one.
    client.answer('/comment/post/', 500);
    expect((await notifier().postReply(parentId, 'b', undefined)).ok).toBe(false);
    expect(await bodies()).toEqual(['a', 'b']);

    client.loseAnswer('/comment/post/');
    const { getReply } = replies;
    // Deletes "a" just before the replies are read. There are two replies before and after, "a b"
    // and then "b b", so a count couldn't reveal the new one; its id can.
    vi.spyOn(replies, 'getReply').mockImplementationOnce(async (...of) => {
      await replies.deleteComment(deleted.commentId);
      return getReply.apply(replies, of);
    });
    expect((await notifier().postReply(parentId, 'b', undefined)).ok).toBe(true);
    expect(await bodies()).toEqual(['b', 'b']);
  },
);
