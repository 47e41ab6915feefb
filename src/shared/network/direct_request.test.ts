/*
 * Runs one direct request against a test client with prepared answers, and checks what reaches the
 * caller through `orErrorScreen`: the body, or a rejection with or without the error screen. Each
 * test starts signed in, with a new client. The table covers the paths through an expired token,
 * and the later tests cover the logout, the result of the refresh check and the error codes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { generateErrorCode } from './app_error_type';
import { directRequest } from './direct_request';
import { refreshTokenCheck } from './session';

let client: TestClient;

beforeEach(async () => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(async () => {
  vi.restoreAllMocks();
  await client.close();
});

interface Outcome {
  /** The body that the caller receives; without it, the request fails. */
  readonly result?: string;
  /** The status on the error screen. */
  readonly shown?: number;
}

/**
 * Answers for the same path are used in the order listed: two for '/old/' are the first attempt
 * and the repeat.
 */
type Answers = readonly [path: '/old/' | '/checklogout/' | '/api/token/refresh/', status: number][];

/**
 * An outcome with neither `result` nor `shown` means that the request fails without opening a
 * screen. This separates a session that is over (401 from the refresh) from a refresh that merely
 * failed (502), which is shown.
 */
const outcomes: readonly [string, Answers, Outcome][] = [
  ['success', [['/old/', 200]], { result: 'done' }],
  ['an accepted refusal', [['/old/', 400]], { result: 'done' }],
  ['another status', [['/old/', 500]], { shown: 500 }],
  [
    'an expired token',
    [
      ['/old/', 401],
      ['/old/', 200],
    ],
    { result: 'done' },
  ],
  [
    'no answer to the logout check',
    [
      ['/old/', 401],
      ['/checklogout/', 500],
    ],
    {},
  ],
  [
    'a session that is over',
    [
      ['/old/', 401],
      ['/api/token/refresh/', 401],
    ],
    {},
  ],
  [
    'a refresh that fails',
    [
      ['/old/', 401],
      ['/api/token/refresh/', 502],
    ],
    { shown: 502 },
  ],
  [
    'a second 401',
    [
      ['/old/', 401],
      ['/old/', 401],
    ],
    { shown: 401 },
  ],
];

test.each(outcomes)('a direct request that meets %s', async (_, answers, { result, shown }) => {
  for (const [path, status] of answers) client.answer(path, status, 'done');
  const outcome = request();
  // The caller gets the same message whatever went wrong; the rows differ only in what was opened.
  if (result === undefined) await expect(outcome).rejects.toThrow('Failed to load album');
  else expect(await outcome).toBe(result);
  const errorScreen = {
    name: 'ErrorRoute',
    args: { statusCode: shown, errorType: 'getUuidError' },
  };
  expect(client.opened).toEqual(shown === undefined ? [] : [errorScreen]);
});

test('a request that ends in a logout fails, and opens nothing', async () => {
  client.answer('/old/', 401);
  client.answer('/checklogout/', 200, { need_logout: true });
  await expect(request()).rejects.toThrow('Failed to load album');
  expect(client.opened).toEqual([]);
  expect(client.requests('/checklogout/')[0]?.body).toEqual({ email: 'null' });
  // The demand for a logout ends the request before the token is renewed.
  expect(client.requests('/api/token/refresh/')).toEqual([]);
});

// The results are 0 when the refresh succeeds, 1 when it is refused with 401, and -1 for another
// failure such as 502, which leaves open whether the session is still valid.
test('the maintenance screen learns whether the session goes on', async () => {
  const refresh = '/api/token/refresh/';
  expect(await refreshTokenCheck(client.ref)).toBe(0);
  client.answer(refresh, 401);
  expect(await refreshTokenCheck(client.ref)).toBe(1);
  client.answer(refresh, 502);
  expect(await refreshTokenCheck(client.ref)).toBe(-1);
});

test('error codes', () => {
  // The status comes first, then the operation's number padded to three digits: 404 and 30 give
  // 404030.
  expect(generateErrorCode(404, 'deletePictureError')).toBe('ERR_404030');
  expect(generateErrorCode(503, 'appLaunchError')).toBe('ERR_503000');
});

function request() {
  const outcome = directRequest(client.ref, {
    method: 'POST',
    path: '/old/',
    form: { picture_id: '7' },
    errorType: 'getUuidError',
    // Returning undefined marks the answer as not accepted. A 400 therefore reaches the caller as
    // a result, while a 500 opens the error screen.
    read: ({ statusCode, body }) => (statusCode === 200 || statusCode === 400 ? body : undefined),
  });
  return orErrorScreen(client.context, outcome);
}
