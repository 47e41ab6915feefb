// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { createCrashReporter } from './crash';
import { withoutSecrets } from './secrets';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  [
    '{"access":"abc.def","refresh":"x y\\"z","id":7}',
    '{"access":[hidden],"refresh":[hidden],"id":7}',
  ],
  [
    'wss://chat.example/ws/1/?token=abc-def&page=2',
    'wss://chat.example/ws/1/?token=[hidden]&page=2',
  ],
  ['tarnvik%3A%2F%2Fchange_pw%2F%3Ftoken%3Dabc', 'tarnvik%3A%2F%2Fchange_pw%2F%3Ftoken%3D[hidden]'],
  ['Authorization: Bearer 0123456789abcdef01', 'Authorization: Bearer [hidden]'],
  ['got eyJhbGciOi.eyJzdWIi.c2ln instead', 'got [hidden] instead'],
  ['password=hunter2, try again', 'password=[hidden], try again'],
  ['Unexpected token < in JSON at position 0', 'Unexpected token < in JSON at position 0'],
])('hides the secrets of %s', (text, cleaned) => {
  expect(withoutSecrets(text)).toBe(cleaned);
});

test('reports a few errors a minute and none while collection is off or the page is left', async () => {
  vi.useFakeTimers();
  const sent = vi.fn(async (_url: string, _request: RequestInit) => new Response());
  vi.stubGlobal('fetch', sent);
  const crash = createCrashReporter({ cloudHost: 'https://cloud.example', platform: 'web' });

  for (let frame = 0; frame < 60; frame++) crash.record(new Error('token=abc'), { fatal: true });
  expect(sent).toHaveBeenCalledTimes(5);
  const [, request] = sent.mock.calls[0]!;
  expect(JSON.parse(request.body as string)).toMatchObject({
    message: 'Error: token=[hidden]',
    fatal: true,
  });

  vi.advanceTimersByTime(60_000);
  crash.setCollection(false);
  crash.record('lost', { fatal: false });
  expect(sent).toHaveBeenCalledTimes(5);
  crash.setCollection(true);
  dispatchEvent(new Event('pagehide'));
  crash.record(new TypeError('Failed to fetch'), { fatal: false });
  expect(sent).toHaveBeenCalledTimes(5);
  dispatchEvent(new Event('pageshow'));
  crash.record('found', { fatal: false });
  expect(sent).toHaveBeenCalledTimes(6);
});
