/*
 * Runs the notification providers against a test client, with a fresh client in each test that is
 * closed when the test finishes. The cases cover changes that overlap with a request, and a list
 * that is out of date.
 */
import { expect, onTestFinished, test } from 'vitest';
import { notFollowing } from '@/features/profile/domain/relation';
import { publishPersonChange } from '@/features/profile/state/people_bus';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { startTestClient } from '@/testing/test_client';
import { answerOnce, followRequestsProvider } from './follow_requests';
import { allNotificationsProvider } from './notifications';

test('a follow made while the list is in flight applies to all rows of that person', async () => {
  const { ref, signIn, close } = await startTestClient();
  onTestFinished(close);
  await signIn('member@example.com');
  // The listener starts the provider and keeps it in use, so the change published next meets a
  // fetch that hasn't been awaited yet.
  ref.listen(allNotificationsProvider, () => {});
  publishPersonChange(ref, { kind: 'follow', username: 'mika.moon', ...notFollowing });

  const all = await ref.future(allNotificationsProvider);
  const followed = (name: string) =>
    all.filter(({ username }) => username === name).map(({ isFollow }) => isFollow);
  // Two rows of the same person must both change, and the two rows of somebody else must stay as
  // they were.
  expect(followed('mika.moon')).toEqual([false, false]);
  expect(followed('minji_art')).toEqual([true, true]);
});

test('only the first answer to a follow request counts', async () => {
  const { ref, signIn, requests, close } = await startTestClient();
  onTestFinished(close);
  await signIn('private@example.com');
  // Both calls start before either is awaited, with the accept first. The decline therefore finds
  // a request in flight and is never sent, which gives the counts 1 and 0.
  await Promise.all([
    answerOnce(ref, 'accept', 'mika.moon'),
    answerOnce(ref, 'decline', 'mika.moon'),
  ]);
  const sent = ['accept', 'decline'].map((answer) =>
    requests(`/received-follow-requests/${answer}/`),
  );
  expect(sent.map(({ length }) => length)).toEqual([1, 0]);
});

test('a follow request that was withdrawn leaves the list when it is accepted', async () => {
  const { ref, signIn, close } = await startTestClient();
  onTestFinished(close);
  await signIn('private@example.com');
  ref.listen(followRequestsProvider, () => {});
  const before = await ref.future(followRequestsProvider);

  // The sender withdraws the request from their own account. The first person then signs in again
  // and answers from a list that may still show it.
  await signIn('mika@example.com');
  const withdrawal = { requestBody: { username: 'secret_garden' }, enableJsonEncode: false };
  await ref.read(appHttpClientProvider).post('unfollow/', withdrawal);
  await signIn('private@example.com');
  await expect(answerOnce(ref, 'accept', 'mika.moon')).rejects.toThrow('withdrawn');
  const left = before.filter(({ username }) => username !== 'mika.moon');
  // Proves that the request was in the list to begin with. Otherwise the comparison below could
  // pass without anything having been removed.
  expect(left).toHaveLength(before.length - 1);
  expect(ref.read(followRequestsProvider).value).toEqual(left);
});
