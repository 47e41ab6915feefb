// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAnalytics } from './analytics';

const answer = vi.fn<(url: string, request: RequestInit) => Promise<Response>>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', answer);
  answer.mockReset().mockImplementation(async () => new Response());
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const sent = () =>
  answer.mock.calls.map(([url, { body }]) => {
    const { events, properties } = JSON.parse(body as string);
    return [new URL(url).pathname, events?.map(({ name }: { name: string }) => name) ?? properties];
  });

test('sends events in batches, and again those that did not get through', async () => {
  const analytics = createAnalytics({ cloudHost: 'https://cloud.example', platform: 'web' });
  analytics.logEvent('Too Early');
  analytics.start('key');
  analytics.logEvent('Login');
  analytics.logEvent('Follow');
  analytics.setUserProperty('source', 'Organic');
  expect(answer).not.toHaveBeenCalled();

  answer.mockRejectedValue(new TypeError('offline'));
  await vi.advanceTimersByTimeAsync(10_000);
  answer.mockReset().mockImplementation(async () => new Response());
  analytics.logEvent('Comment');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sent()).toEqual([
    ['/cloud/user-properties', { source: 'Organic' }],
    ['/cloud/events', ['Login', 'Follow', 'Comment']],
  ]);
});
