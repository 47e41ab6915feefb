import { expect, test } from 'vitest';
import { ask, sendRaw, signIn, withService } from './testing';

withService();

const get = (path: string, ...headers: string[]) =>
  [`GET ${path} HTTP/1.1`, ...headers, '', ''].join('\r\n');
const close = 'Connection: close';
const upgrade = [
  'Connection: Upgrade',
  'Upgrade: websocket',
  'Sec-WebSocket-Version: 13',
  'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==',
];
const unmaskedFrame = Buffer.from([0x81, 1, 0x61]);

test.each([
  ['a Host that is none', [get('/status/', 'Host: a b', close)], /^HTTP.1.1 400/],
  ['the same for a websocket', [get('/ws/character/1/', 'Host: a b', ...upgrade)], /^$/],
  [
    'a page called like a part of every object',
    [get('/web/__proto__', 'Host: localhost', close)],
    /^HTTP.1.1 200/,
  ],
  [
    'an unmasked frame',
    [get('/ws/character/1/', 'Host: localhost', ...upgrade), unmaskedFrame],
    /^HTTP.1.1 101/,
  ],
])('the service outlives %s', async (_, parts, answer) => {
  expect(await sendRaw(...parts)).toMatch(answer);
  expect((await ask('/status/')).status).toBe(200);
});

test.each([
  [['Host: localhost:1', 'Origin: http://localhost:1'], 200],
  [['Host: 192.168.0.2:1'], 200],
  [['Host: localhost:1', 'Origin: https://example.com'], 403],
  [['Host: localhost:1', 'Origin: null'], 403],
  [['Host: pointed-here.example.com:1'], 403],
])('the mailbox answers %j with %i', async (headers, status) => {
  expect(await sendRaw(get('/_control/mail', ...headers, close))).toContain(`HTTP/1.1 ${status}`);
});

test('the list of requests holds no reset token', async () => {
  await ask('/api/password_reset/validate_token/', { form: { token: 'a-secret' } });
  const { text } = await ask('/_control/requests');
  expect(text).toContain('validate_token');
  expect(text).not.toContain('a-secret');
});

test('a frozen account can read but not act, until its time is over', async () => {
  const { access: token } = await signIn();
  const follow = () => ask('/follow/', { token, form: { username: 'star_sailor' } });
  const { now } = (await ask('/_control/time')).body;
  const until = new Date(Date.parse(now) + 60_000).toISOString();
  const json = { email: 'member@example.com', warning_type: 1, restrict_until: until };
  await ask('/_control/restriction', { json });
  expect((await follow()).status).toBe(403);
  expect((await ask('/profile/me/', { token })).status).toBe(200);
  await ask('/_control/time', { json: { advanceSeconds: 61 } });
  expect((await follow()).status).toBe(200);
});
