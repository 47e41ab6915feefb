/*
 * Checks the two ways to treat requests that share a key: dropping a new one while another is in
 * flight, or sending them in turn. Each test sends requests under names, reads from `sent` which
 * have really gone out, and answers them by hand through `answers`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Container } from '@/state';
import { RequestsInFlight } from './requests_in_flight';

let ref: Container;
let requests: RequestsInFlight;
let sent: string[];
let answers: Record<string, (answer: Promise<string> | string) => void>;
beforeEach(() => {
  ref = new Container();
  requests = new RequestsInFlight(ref);
  sent = [];
  answers = {};
});

/**
 * The name is noted when the request is sent, not when it is handed over, so a waiting or dropped
 * one is missing from `sent`.
 */
const request = (name: string) => () => {
  sent.push(name);
  return new Promise<string>((resolve) => {
    answers[name] = resolve;
  });
};

test('a request is dropped while another is in flight for its key, and told if that lasts', async () => {
  vi.useFakeTimers();
  const first = requests.sendOrDrop('mika', request('follow'));
  expect(requests.sendOrDrop('mika', request('unfollow'))).toBeUndefined();
  void requests.sendOrDrop('budi', request('follow another'));
  vi.advanceTimersByTime(10_000);
  // After ten seconds in flight, a drop is no longer silent but rejects. The request still isn't
  // sent.
  await expect(requests.sendOrDrop('mika', request('unfollow'))).rejects.toThrow('systemError');
  expect(sent).toEqual(['follow', 'follow another']);
  vi.useRealTimers();

  answers.follow!('done');
  expect(await first).toBe('done');
  void requests.sendOrDrop('mika', request('unfollow'));
  expect(sent).toEqual(['follow', 'follow another', 'unfollow']);
});

test('a request in turn waits for those before it, also for one that fails', async () => {
  const [first, second, third] = ['save', 'remove', 'save again'].map((name) =>
    requests.sendInTurn('theme', request(name)),
  );
  // The failure reaches its own caller only; the next in turn is sent all the same.
  answers.save!(Promise.reject(new Error('offline')));
  await expect(first).rejects.toThrow('offline');
  expect(sent).toEqual(['save', 'remove']);
  answers.remove!('removed');
  expect(await second).toBe('removed');
  // The third request goes out a little after the second has settled, so the test has to wait for
  // it.
  await vi.waitFor(() => expect(sent.at(-1)).toBe('save again'));
  expect(requests.has('theme')).toBe(true);
  answers['save again']!('saved');
  expect(await third).toBe('saved');
  expect(requests.has('theme')).toBe(false);
});

test('a request that is never answered delays the next one, but not for good', async () => {
  vi.useFakeTimers();
  void requests.sendInTurn('profile', request('unanswered'));
  const next = requests.sendInTurn('profile', request('next'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['unanswered']);
  // The turn of an unanswered request lasts beyond 60 seconds but is over at 120.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['unanswered', 'next']);
  answers.next!('saved');
  expect(await next).toBe('saved');
  vi.useRealTimers();
});

test('a request in turn is not sent in the name of the next person', async () => {
  vi.useFakeTimers();
  void requests.sendInTurn('profile', request('unanswered'));
  void requests.sendInTurn('profile', request('next'));
  ref.personLeaves();
  // That is five times the 120 seconds after which the next request would otherwise go out, so it
  // is given up and not just late.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(sent).toEqual(['unanswered']);
  vi.useRealTimers();
});
