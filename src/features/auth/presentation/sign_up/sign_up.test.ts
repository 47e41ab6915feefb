import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCharacterPrompt } from '@/features/character_generate/data/catalogue';
import { beginDesign } from '@/features/character_generate/state/begin_design';
import {
  guestDesign,
  i2cBaseImageS3Provider,
} from '@/features/character_generate/state/held_design';
import { en } from '@/gen_l10n/en';
import type { AppRoute } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import {
  analyticsProvider,
  attributionProvider,
  crashReporterProvider,
  pushProvider,
} from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { testContext } from '@/testing/test_context';
import { createAccount, outsideAccounts } from '../../../../../service/world/accounts';
import { requestResetLink } from '../../data/password_reset_requests';
import { requestSession } from '../../data/sign_in_requests';
import { requestAccount } from '../../data/sign_up_requests';
import { latestSignIn } from '../../state/latest_sign_in';
import { pinEmailProvider } from '../../state/sign_up_state';
import { signUpSteps, storedSignUpStep } from '../../state/sign_up_step';
import { startSession } from '../../state/start_session';
import { Authentication, accountSignInProvider } from '../sign_in/authentication';
import { postLogin } from '../sign_in/post_login';
import { postConfirmCode } from './confirm_code';
import { finishSignUp } from './finish_sign_up';
import { postSignup } from './post_signup';

vi.mock('@/platform/icon_badge');

const setUserProperty = vi.fn();
const chooseAccount = vi.fn();
let client: TestClient;

beforeEach(async () => {
  const silent = { logEvent() {}, setUserProperty, start: async () => {} };
  client = await startTestClient([
    override(initialL10nProvider, en),
    override(accountSignInProvider, { signIn: chooseAccount, signOut: async () => {} }),
    override(analyticsProvider, silent),
    override(attributionProvider, silent),
    override(crashReporterProvider, { record() {} } as never),
    override(pushProvider, { needsPermission: async () => true } as never),
  ]);
});
afterEach(() => client.close());

test('the unread counts of the previous person are cleared', async () => {
  const { ref } = client;
  const preferences = ref.read(preferenceProvider);
  const counts = ['app_notification_badge_count', 'chat_notification_badge_count'];
  for (const key of counts) await preferences.set(key, 2);
  const tokens = { refresh: 'r', access: 'a' };
  await startSession(ref, { tokens, email: 'hana@example.com', owesBirthday: false });
  expect(counts.map((key) => preferences.getInt(key))).toEqual([0, 0]);
});

function signInWithGoogle(email: string): Promise<void> {
  const { ref, service } = client;
  const waiting = { closed: new Promise(() => {}), close() {} };
  const context = Object.assign(client.context, { showModal: () => waiting });
  const idToken = outsideAccounts(service.world).issueIdToken(email);
  chooseAccount.mockResolvedValueOnce({ idToken, email });
  return latestSignIn(ref, (attempt) => Authentication.signIn(context, ref, 'google', attempt));
}

test('an account owes its birthday until that is registered, even if its first answer was lost', async () => {
  const { ref, context, opened } = client;
  client.loseAnswer('/firebase_login/');
  await expect(signInWithGoogle('late@example.com')).rejects.toThrow();
  await signInWithGoogle('member@example.com');
  await signInWithGoogle('late@example.com');
  expect(storedSignUpStep(ref)).toBe(signUpSteps.birthdayPending);
  await finishSignUp(context, ref, new Date(2000, 0, 1));
  await signInWithGoogle('late@example.com');
  const question = 'NotificationPermissionRoute';
  expect(opened.map(({ name }) => name)).toEqual([question, 'BirthdayRoute', question, question]);
});

test('an account from elsewhere is not new here, even if it has no birthday', async () => {
  const { service, opened } = client;
  const known = { email: 'known@example.com', password: '', language: 'en' };
  createAccount(service.world, known);
  client.answer('/firebase_login/', 400);
  await signInWithGoogle(known.email);
  await signInWithGoogle(known.email);
  expect(opened.map(({ name }) => name)).toEqual(['NotificationPermissionRoute']);
});

test('a sign-in goes on if nobody can say whether a birthday is owed, and the next one asks', async () => {
  const { ref } = client;
  client.loseAnswer('/firebase_login/');
  await expect(signInWithGoogle('late@example.com')).rejects.toThrow();
  client.answer('/profile/editable/', 500);
  await signInWithGoogle('late@example.com');
  expect(storedSignUpStep(ref)).toBe(signUpSteps.finished);
  await signInWithGoogle('late@example.com');
  expect(storedSignUpStep(ref)).toBe(signUpSteps.birthdayPending);
});

test("a member's first character is ordered from a picture while the client opens", async () => {
  const { ref, context, opened, service, settings } = client;
  const path = '/character/avatar-create-from-image/';
  await client.signIn('new@example.com');
  beginDesign(ref, guestDesign, await getCharacterPrompt(ref));
  ref
    .notifier(i2cBaseImageS3Provider)
    .set(`${settings.storageHost}/character/default/standing.webp`);
  service.interventions.delay({ path, milliseconds: 500, times: 1 });
  await finishSignUp(context, ref, new Date(2000, 0, 1));
  expect(opened.at(-1)?.name).toBe('NotificationPermissionRoute');
  expect(client.requests(path)).not.toMatchObject([{ status: 200 }]);
  await vi.waitFor(() => expect(client.requests(path)).toMatchObject([{ status: 200 }]), 4000);
});

test.each([
  ['a sign-in', '/firebase_login/', () => signInWithGoogle('late@example.com')],
  [
    'a sign-up',
    '/rest-auth/signup/',
    () =>
      latestSignIn(client.ref, async ({ signal }) => {
        const { context, ref } = client;
        await postSignup(context, ref, 'late@example.com', 'any.sign: works1', signal);
      }),
  ],
])('%s that is still under way gives way to the next one', async (_, path, begin) => {
  const { ref, service, opened } = client;
  service.interventions.delay({ path, milliseconds: 100, times: 1 });
  const first = begin();
  await vi.waitFor(() => expect(client.requests(path)).toHaveLength(1));
  await signInWithGoogle('member@example.com');
  await first;
  expect(storedSignUpStep(ref)).toBe(signUpSteps.finished);
  expect(AuthPrefsDataSource.getEmail(ref)).toBe('member@example.com');
  expect(opened).toHaveLength(1);
});

test('a server error is not taken for a wrong password or address', async () => {
  const { ref } = client;
  const account = { email: 'member@example.com', password: 'velmora-demo', isSignup: false };
  client.answer('/api/token/', 502);
  client.answer('/api/password_reset/', 502);
  const { signal } = new AbortController();
  await expect(requestSession(ref, account, signal)).rejects.toThrow();
  await expect(requestResetLink(ref, account.email)).rejects.toThrow();
});

test('whoever comes back from the code requests no second account, except after a restart', async () => {
  const { ref, context, opened } = client;
  // All that the form for the code knows after a restart.
  ref.notifier(pinEmailProvider).set('fresh@example.com');
  const { signal } = new AbortController();
  const signUp = () => postSignup(context, ref, 'fresh@example.com', 'any.sign: works1', signal);
  await signUp();
  await signUp();
  expect(client.requests('/rest-auth/signup/')).toHaveLength(1);
  expect(opened).toHaveLength(2);
});

test('an accepted code is not sent again when only the sign-in has failed', async () => {
  const { ref, opened, url } = client;
  const replace = async (route: AppRoute) => void opened.push(route);
  const context = testContext({ router: { ...client.context.router, replace } as never });
  const [email, password] = ['fresh@example.com', 'any.sign: works1'];
  await requestAccount(ref, email, password, 'en');
  const mails = await fetch(`${url}/_control/mail`, { headers: { accept: 'application/json' } });
  const [{ code }] = (await mails.json()) as [{ code: string }];
  client.answer('/api/token/', 500);
  const { signal } = new AbortController();
  const submit = () => postConfirmCode(context, ref, { email, password }, code, signal);
  await expect(submit()).rejects.toThrow();
  await submit();
  expect(opened.map(({ name }) => name)).toEqual(['ErrorRoute', 'BirthdayRoute']);
});

test('the birthday leaves the rest of the profile as it is', async () => {
  const { ref, context, opened } = client;
  await client.signIn('member@example.com');
  client.answer('/profile/me/', 500);
  await expect(finishSignUp(context, ref, new Date(2000, 0, 1))).rejects.toThrow();
  expect(client.requests('/profile/edit/')).toEqual([]);

  await finishSignUp(context, ref, new Date(2000, 0, 1));
  expect(client.requests('/profile/edit/')).toMatchObject([
    {
      body: {
        name: 'Hana',
        username: 'hana_draws',
        bio: expect.stringContaining('Watercolour'),
        link: 'https://example.com/hana',
        year: '2000',
        month: '1',
        day: '1',
      },
    },
  ]);
  expect(storedSignUpStep(ref)).toBe(signUpSteps.finished);
  expect(opened.at(-1)?.name).toBe('NotificationPermissionRoute');
});

test('a log-in that continues a sign-up identifies the account to analytics, even without its profile', async () => {
  client.answer('/profile/me/', 500);
  const logIn = { email: 'new@example.com', password: 'velmora-demo', isSignup: true };
  await postLogin(client.context, client.ref, logIn, new AbortController().signal);
  await vi.waitFor(() =>
    expect(setUserProperty).toHaveBeenCalledWith('uuid', expect.stringMatching(/^[0-9a-f]{32}$/)),
  );
});
