/*
 * These tests check what a session change does to state in a container, including state that is
 * still being watched. Each test gets a new container and fake timers, so pending loads and
 * disposals finish only when the timers are run. The three helpers stand for the possible changes,
 * and each test compares what can be read or heard afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { asyncProvider, Container, provider, stateProvider } from '.';

let container: Container;
beforeEach(() => {
  vi.useFakeTimers();
  container = new Container();
});
afterEach(() => vi.useRealTimers());

const logOut = () => container.personLeaves();
const logIn = () => container.personComes({ isNewAccount: false });
const signUp = () => container.personComes({ isNewAccount: true });

test.each([
  ['a logout', logOut, ['device']],
  ['a log-in', logIn, ['device']],
  ['a sign-up', signUp, ['guest', 'device']],
])('what outlives %s', (_, change, lasting) => {
  const catalogue = provider(() => ({}));
  const kept = ([true, 'guest', 'device'] as const).map((keepAlive) => {
    const state = stateProvider<unknown>((ref) => ref.watch(catalogue), { keepAlive });
    // Each state holds its own `keepAlive` option, so a survivor names itself, while a reset state
    // reads as the catalogue's object again. After a logout the values are object, object,
    // 'device', which the filter reduces to ['device'].
    container.notifier(state).set(keepAlive);
    return state;
  });
  change();
  const values = kept.map((state) => container.read(state));
  expect(values.filter((value) => typeof value !== 'object')).toEqual(lasting);
});

test('an open screen shows the next person nothing of the one before, not even while it loads', async () => {
  let person = 'Hana';
  const balance = asyncProvider(async () => `of ${person}`);
  const prompt = stateProvider(() => '');
  const shown = provider((ref) => [ref.watch(balance).value, ref.watch(prompt)]);
  container.listen(shown, () => {});
  container.notifier(prompt).set('a secret');
  await vi.runAllTimersAsync();

  const heard: unknown[] = [];
  // Added once Hana's balance has loaded, so it hears only what the log-in causes.
  container.listen(shown, (value) => heard.push(value));
  person = 'Mika';
  logIn();
  await vi.runAllTimersAsync();
  expect(heard).toEqual([
    [undefined, ''],
    ['of Mika', ''],
  ]);
});

test('a socket does not outlive a logout by a closing screen, and is kept for the next person', async () => {
  let open = 0;
  const socket = provider(
    (ref) => {
      open += 1;
      ref.onDispose(() => open--);
    },
    { keepAlive: true },
  );
  const closeScreen = container.listen(socket, () => {});
  logOut();
  // The order matters: the screen still holds the socket during the logout, so its release comes
  // afterwards.
  closeScreen();
  await vi.runAllTimersAsync();
  expect(open).toBe(0);

  logIn();
  container.read(socket);
  await vi.runAllTimersAsync();
  expect(open).toBe(1);
});
