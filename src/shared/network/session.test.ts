import { inspect } from 'node:util';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import { secureStoreProvider } from '@/shared/services/device_providers';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { appHttpClientProvider } from './app_http_client';
import { directRequest } from './direct_request';
import { NetworkException } from './network_exception';
import {
  accessTokenProvider,
  currentCredentialProvider,
  removeAccessToken,
  removeRefreshToken,
  saveToken,
} from './session';

const refreshPath = '/api/token/refresh/';
const initialPath = '/user/initial/';

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(async () => {
  vi.restoreAllMocks();
  await client.close();
});

const http = () => client.ref.read(appHttpClientProvider);
const register = () => http().put('user/initial/', { device_id: null, language: 'en' });
const upload = () => s3Converter(client.context, client.ref, new File(['picture'], 'a.png'));
const expireAccessToken = () => client.service.world.clock.advance(2 * 60 * 60 * 1000);

test('requests of both styles that meet an expired token share one refresh', async () => {
  expireAccessToken();
  // One of them is refused only after the others have the new token.
  client.service.interventions.delay({ path: initialPath, milliseconds: 150, times: 1 });
  const answers = await Promise.all([
    ...Array.from({ length: 6 }, register),
    ...Array.from({ length: 4 }, upload),
  ]);
  expect(answers.slice(0, 6)).toEqual(Array(6).fill({ device_id: expect.any(String) }));
  expect(answers.slice(6)).toEqual(Array(4).fill(expect.stringContaining('/upload/')));
  expect(client.requests(refreshPath)).toHaveLength(1);
  expect(client.opened).toEqual([]);
});

test('a request is repeated once, and the repeat is read like the first attempt', async () => {
  client.answer('/list/', 401);
  client.answer('/list/', 200, ['a', 'b']);
  expect(await http().get('list/', { returnList: true })).toEqual(['a', 'b']);

  client.answer('/list/', 401, 'still refused', 5);
  const refused = await http().get('list/').catch(String);
  expect(refused).toBe('401: still refused');
  expect(client.requests('/list/')).toHaveLength(4);
  expect(client.requests(refreshPath)).toHaveLength(2);
});

test('a refused refresh fails the request and no error holds a token', async () => {
  client.answer('/list/', 401, '', 2);
  client.answer(refreshPath, 500, 'down');
  await expect(http().get('list/')).rejects.toMatchObject({ code: 'unAuthenticated' });

  client.answer(refreshPath, 200, 'access=top-secret');
  const error = await http()
    .get('list/')
    .catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(TypeError);
  expect(inspect(error)).not.toContain('top-secret');
});

test('after a change of account no style sends the old token', async () => {
  await register();
  await client.signIn('new@example.com');
  await Promise.all([register(), upload()]);
  const senders = [...client.requests(initialPath), ...client.requests('/s3convert/')];
  expect(senders.map(({ authorization }) => authorization)).toEqual([
    'access token of member@example.com',
    'access token of new@example.com',
    'access token of new@example.com',
  ]);
});

test('a refresh that is under way does not bring the old session back', async () => {
  expireAccessToken();
  client.service.interventions.delay({ path: refreshPath, milliseconds: 100, times: 1 });
  const late = register();
  await vi.waitFor(() => expect(client.requests(refreshPath)).toHaveLength(1));
  await saveToken(client.ref, 'new refresh', 'new access');
  await expect(late).rejects.toMatchObject({ code: 'unAuthenticated' });
  expect(await client.ref.notifier(currentCredentialProvider).load()).toEqual({
    refresh: 'new refresh',
    access: 'new access',
  });
});

test('signing out takes effect at once and leaves nothing behind', async () => {
  removeRefreshToken(client.ref);
  removeAccessToken(client.ref);
  expect(client.ref.read(accessTokenProvider)).toBe('');
  const store = client.ref.read(secureStoreProvider);
  expect([await store.read('access'), await store.read('refresh')]).toEqual([undefined, undefined]);

  await expect(register()).rejects.toMatchObject({ code: 'unAuthenticated' });
  expect(client.requests(initialPath)[0]?.authorization).toBeUndefined();
  expect(client.requests(refreshPath)[0]?.body).toEqual({ refresh: 'null' });
});

test('tokens reach neither the log nor the preferences', async () => {
  const logs = (['debug', 'log', 'info', 'warn', 'error'] as const).map((method) =>
    vi.spyOn(console, method).mockImplementation(() => {}),
  );
  const stored = vi.spyOn(client.ref.read(preferenceProvider), 'set');
  const tokens = new Set<string>();
  const remember = async () => {
    const credential = await client.ref.notifier(currentCredentialProvider).load();
    for (const token of Object.values(credential)) tokens.add(token);
  };
  await remember();
  expireAccessToken();
  await register();
  await remember();
  client.answer('/checklogout/', 200, { need_logout: true });
  client.answer('/old/', 401);
  const request = directRequest(client.ref, {
    method: 'GET',
    path: '/old/',
    errorType: 'getUuidError',
    read: () => undefined,
  });
  await expect(orErrorScreen(client.context, request)).rejects.toThrow();

  const said = inspect(
    [...logs, stored].map((spy) => spy.mock.calls),
    { depth: 9 },
  );
  expect(said).toContain('triggered logout from: TestRoute');
  expect(tokens.size).toBe(4);
  for (const token of tokens) expect(said).not.toContain(token);
});

test('bodies and answers of the REST client', async () => {
  client.answer('/x/', 204, undefined, 2);
  expect(await http().post('x/')).toEqual({});
  expect(await http().post('x/', { enableJsonEncode: false })).toEqual({});
  client.answer('/x/', 200, { name: '花' }, 2);
  expect(await http().patch('x/', { a: 1, gone: undefined })).toEqual({ name: '花' });
  await http().delete('x/', { requestBody: { a: 'あ & b' }, enableJsonEncode: false });
  expect(client.requests('/x/')).toMatchObject([
    { contentType: 'application/json' },
    { contentType: undefined, body: {} },
    { contentType: 'application/json', body: { a: 1 } },
    { body: { a: 'あ & b' } },
  ]);
  client.answer('/x/', 404, 'Not found');
  await expect(http().get('x/')).rejects.toEqual(new NetworkException('Not found', 404));
});

test.each([
  ['of a repository', initialPath, 401, register],
  ['of the direct kind', '/s3convert/', 401, upload],
  ['that succeeds', initialPath, 200, register],
])('a request %s ends with its person', async (_, path, status, request) => {
  client.service.interventions.delay({ path, milliseconds: 200, times: 1 });
  client.answer(path, status, '{}');
  const heard = vi.fn();
  request().then(heard, heard);
  await vi.waitFor(() => expect(client.requests(path)).toHaveLength(1));
  await client.signIn('staff@example.com');
  client.ref.personComes({ isNewAccount: false });

  client.service.interventions.delay({ path: '/level/check/', milliseconds: 400, times: 1 });
  await http().get('level/check/');
  expect(client.requests(path)).toHaveLength(1);
  expect(heard).not.toHaveBeenCalled();
});
