import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import type { AppRoute } from '@/router';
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
import { outsideAccounts } from '../../../../../service/world/accounts';
import { requestAccount } from '../../data/sign_up_requests';
import { oneSignInAtATime } from '../../domain/one_sign_in_at_a_time';
import { signUpSteps, storedSignUpStep } from '../../state/sign_up_step';
import { startSession } from '../../state/start_session';
import { Authentication, accountSignInProvider } from '../sign_in/authentication';
import { postLogin } from '../sign_in/post_login';
import { postConfirmCode } from './confirm_code';
import { finishSignUp } from './finish_sign_up';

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

const { codePending, codeAccepted, birthdayPending, finished } = signUpSteps;

test.each([
  ['a new account', true, undefined, 'old@example.com', birthdayPending],
  ['a known account', false, undefined, 'hana@example.com', finished],
  ['who left before the birthday', false, birthdayPending, 'hana@example.com', birthdayPending],
  ['who left after the code', false, codeAccepted, 'Hana@example.com', birthdayPending],
  ['who left before the code', false, codePending, 'hana@example.com', finished],
  ['somebody else on the device', false, birthdayPending, 'old@example.com', finished],
])('%s signs in', async (_who, isNewAccount, step, stored, expected) => {
  const { ref } = client;
  const preferences = ref.read(preferenceProvider);
  await preferences.set('email', stored);
  if (step !== undefined) await preferences.set('signup', step);
  const tokens = { refresh: 'r', access: 'a' };
  await startSession(ref, { tokens, email: 'hana@example.com', isNewAccount });
  expect(storedSignUpStep(ref)).toBe(expected);
});

test('the unread counts of the previous person are cleared', async () => {
  const { ref } = client;
  const preferences = ref.read(preferenceProvider);
  const counts = ['app_notification_badge_count', 'chat_notification_badge_count'];
  for (const key of counts) await preferences.set(key, 2);
  const tokens = { refresh: 'r', access: 'a' };
  await startSession(ref, { tokens, email: 'hana@example.com', isNewAccount: false });
  expect(counts.map((key) => preferences.getInt(key))).toEqual([0, 0]);
});

test('an account created by an abandoned sign-in counts as new at its next one, and only then', async () => {
  const { ref, context, opened, service } = client;
  const signIn = (email: string, isGivenUp = false) => {
    const idToken = outsideAccounts(service.world).issueIdToken(email);
    chooseAccount.mockResolvedValueOnce({ idToken, email });
    const { signal } = new AbortController();
    return Authentication.signIn(context, ref, 'google', signal, () => isGivenUp);
  };
  await signIn('late@example.com', true);
  await signIn('member@example.com');
  await signIn('late@example.com');
  await finishSignUp(context, ref, new Date(2000, 0, 1));
  await signIn('late@example.com');
  const question = 'NotificationPermissionRoute';
  expect(opened.map(({ name }) => name)).toEqual([question, 'BirthdayRoute', question, question]);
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
  const submit = () => postConfirmCode(context, ref, email, password, code);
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
  expect(storedSignUpStep(ref)).toBe(finished);
  expect(opened.at(-1)?.name).toBe('NotificationPermissionRoute');
});

test('a double tap starts only one sign-in', async () => {
  const started: string[] = [];
  const signIn = (name: string) =>
    oneSignInAtATime(client.context, client.ref, async () => {
      started.push(name);
      await Promise.reject(new Error('no connection'));
    });
  await Promise.allSettled([signIn('first'), signIn('second tap')]);
  await signIn('another try').catch(() => {});
  expect(started).toEqual(['first', 'another try']);
});

test('a log-in that continues a sign-up identifies the account to analytics, even without its profile', async () => {
  client.answer('/profile/me/', 500);
  const logIn = { email: 'new@example.com', password: 'velmora-demo', isSignup: true };
  await postLogin(client.context, client.ref, logIn, () => false);
  await vi.waitFor(() =>
    expect(setUserProperty).toHaveBeenCalledWith('uuid', expect.stringMatching(/^[0-9a-f]{32}$/)),
  );
});
