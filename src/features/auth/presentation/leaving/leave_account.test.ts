import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { users } from '@/../service/world/users';
import {
  getNegativePrompt,
  saveNegativePrompt,
} from '@/features/gen_common/prompt/data/negative_prompt';
import { getMyProfile, myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { accessTokenProvider, getToken } from '@/shared/network/session';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { requestDeletion } from '../../data/leaving_requests';
import { passwordControllerProvider } from '../../state/sign_up_state';
import { storedSignUpStep } from '../../state/sign_up_step';
import { logOut } from './leave_account';

const email = 'member@example.com';
let client: TestClient;

beforeEach(async () => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  client = await startTestClient();
  await signIn(email);
  await getMyProfile(client.ref);
});
afterEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  await client.close();
});

interface Outcome {
  /** Whether everything was done; absent after a failure. */
  readonly isDone?: boolean;
  readonly isSignedIn: boolean;
  readonly hasAccount: boolean;
  /** The operation named on the error screen. */
  readonly shown?: string;
}

type Answers = readonly [path: string, status: number, body?: string][];

const over = (path: string): Answers => [
  [path, 401],
  ['/api/token/refresh/', 401],
];
const mustLogOut: Answers = [
  ['/logout/', 401],
  ['/checklogout/', 200, '{"need_logout":true}'],
];
const stays = { isSignedIn: true, hasAccount: true };
const leaves = { isSignedIn: false, hasAccount: true };

test.each<[string, boolean, Answers, Outcome]>([
  ['a logout', false, [], { ...leaves, isDone: true }],
  ['an expired token', false, [['/logout/', 401]], { ...leaves, isDone: true }],
  ['a refusal', false, [['/logout/', 500]], { ...stays, shown: 'logoutError' }],
  ['an answer without OK', false, [['/logout/', 200, '{}']], { ...stays, shown: 'logoutError' }],
  ['a session that is over', false, over('/logout/'), { ...leaves, isDone: false }],
  ['an order to log out', false, mustLogOut, { ...leaves, isDone: false }],
  ['a deletion', true, [], { isSignedIn: false, hasAccount: false, isDone: true }],
  ['a refused deletion', true, [['/user/delete/', 500]], { ...stays, shown: 'deleteAccountError' }],
  ['a deletion after the session', true, over('/user/uuid/'), { ...leaves, isDone: false }],
])('%s', async (_, isDelete, answers, { isDone, isSignedIn, hasAccount, shown }) => {
  for (const [path, status, body] of answers) client.answer(path, status, body);
  await saveNegativePrompt(client.ref, 'typed');
  client.ref.notifier(passwordControllerProvider).set('typed');

  const leaving = isDelete ? deletion() : logOut(client.context, client.ref);
  if (isDone === undefined) await expect(leaving).rejects.toThrow('Failed to load album');
  else expect(await leaving).toBe(isDone);

  await getToken(client.ref);
  expect(client.ref.read(accessTokenProvider) !== 'null').toBe(isSignedIn);
  expect(client.ref.read(myProfileNotifierProvider).username).toBe(isSignedIn ? 'hana_draws' : '');
  expect(AuthPrefsDataSource.getEmail(client.ref)).toBe(isSignedIn ? email : undefined);
  expect(getNegativePrompt(client.ref) === 'typed').toBe(isSignedIn);
  expect(client.ref.read(passwordControllerProvider)).toBe(isSignedIn ? 'typed' : '');
  expect(storedSignUpStep(client.ref)).toBe(isSignedIn ? undefined : 1);
  expect(users(client.service.world).withEmail(email) !== undefined).toBe(hasAccount);
  expect(client.opened).toMatchObject([
    shown === undefined ? { name: 'OnboardingRoute' } : { args: { errorType: shown } },
  ]);
});

test('a deletion in doubt ends the session once it is known', async () => {
  client.loseAnswer('/user/delete/');
  failLookUp();
  await expect(deletion()).rejects.toMatchObject({ code: 'inDoubt' });
  await vi.waitFor(() => expect(client.opened).toMatchObject([{ name: 'OnboardingRoute' }]), 8000);
  expect(AuthPrefsDataSource.getEmail(client.ref)).toBeUndefined();
});

test('an expired token does not prove a deletion', async () => {
  const hour = 3_600_000;
  client.answer('/user/delete/', 502);
  failLookUp();
  await expect(deletion()).rejects.toMatchObject({ code: 'inDoubt' });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + hour });
  client.service.world.clock.advance(hour);
  client.answer('/api/token/refresh/', 401);
  expect(await deletion()).toBe(false);
});

test('nobody is logged out before their account is deleted', async () => {
  client.answer('/user/delete/', 500);
  await expect(deletion()).rejects.toThrow();
  expect(client.requests('/logout/')).toEqual([]);
  await deletion();
  await vi.waitFor(() => expect(client.requests('/logout/')).toHaveLength(1));
});

test('a late answer does not end the session of the next person', async () => {
  client.service.interventions.delay({ path: '/logout/', milliseconds: 200, times: 1 });
  const leaving = logOut(client.context, client.ref);
  await vi.waitFor(() => expect(client.requests('/logout/')).toHaveLength(1));
  await signIn('staff@example.com');
  await leaving;

  await getMyProfile(client.ref);
  expect(client.ref.read(myProfileNotifierProvider).username).toBe('velmora_staff');
});

/** The account can be read before its deletion is sent, but not right after that. */
function failLookUp(): void {
  client.answer('/user/uuid/', 200, {});
  client.answer('/user/uuid/', 502);
}

function deletion(): Promise<boolean> {
  return logOut(client.context, client.ref, requestDeletion(client.ref, email));
}

async function signIn(address: string): Promise<void> {
  await client.signIn(address);
  await AuthPrefsDataSource.saveEmail(client.ref, address);
}
