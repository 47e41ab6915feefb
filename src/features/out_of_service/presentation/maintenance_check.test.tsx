// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { en } from '@/gen_l10n/en';
import { memoryPreferences } from '@/platform/preferences';
import { memorySecureStore } from '@/platform/secure_store';
import type { AppRouter, BuildContext } from '@/router';
import { RouterView } from '@/router/router_view';
import { RouteContainer, T2iGenerateRoute } from '@/router/routes';
import { type AppSettings, appSettingsProvider } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import { crashReporterProvider, secureStoreProvider } from '@/shared/services/device_providers';
import { Container, override, overrideWith, provider } from '@/state';
import { ProviderScope } from '@/state/react';
import { startTestRouter } from '@/testing/test_router';
import { maintenanceCheck } from './maintenance_check';

let ref: Container;
/**
 * The override below reads this inside its function, so a case can still set it after `beforeEach`
 * has built the container. Nothing sets it back between tests.
 */
let isStaff = false;
let router: AppRouter;
let answer: { status: number; body: object };
const closed = { status: 200, body: { status: false, text_ja: '点検中', text_en: 'Closed' } };
const open = { status: 200, body: { status: true } };
const names = () => router.root.pages.map((page) => page.route.name);
/**
 * The context of the pushed page, from which the check is made. It is taken in `beforeEach` once
 * that page is on top.
 */
let form: BuildContext;
const check = () => maintenanceCheck(form, ref);
/**
 * The async variant lets promises settle between timers, and `act` has React apply what they
 * change before the next expectation.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

beforeEach(async () => {
  vi.useFakeTimers();
  // The stub looks at `answer` at each request, so a test can reopen the service between two
  // checks.
  vi.stubGlobal('fetch', async () => Response.json(answer.body, { status: answer.status }));
  ref = new Container([
    override(appSettingsProvider, { statusHost: 'https://status.test' } as AppSettings),
    override(preferenceProvider, memoryPreferences()),
    override(secureStoreProvider, memorySecureStore()),
    override(crashReporterProvider, { setCollection() {}, record() {} }),
    override(initialL10nProvider, en),
    overrideWith(
      superUserProvider,
      provider(() => isStaff),
    ),
  ]);
  router = await startTestRouter(ref, RouteContainer());
  void router.root.push(T2iGenerateRoute());
  // Lets the push settle, as the next line needs the new page on top.
  await vi.advanceTimersByTimeAsync(0);
  form = router.root.top!.context;
  render(
    <ProviderScope container={ref}>
      <RouterView router={router} />
    </ProviderScope>,
  );
});
afterEach(() => {
  // Unmounting comes first, while the fake timers are still in place, so that the screen clears
  // its interval on the same clock that set it.
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('during a maintenance one notice covers all pages, which are there again at its end', async () => {
  answer = closed;
  // Both checks find the service closed. The first sets the notice with no await after its insert,
  // so the second sees it and adds no other layer.
  expect(await act(() => Promise.all([check(), check()]))).toEqual([false, false]);
  await pass(300_000);
  expect([router.overlay.entries.length, router.back()]).toEqual([1, true]);

  // A rejected request must not pass for an open service: the interval swallows the failure and
  // the notice stays until the next round.
  vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('offline'));
  await pass(300_000);
  expect(router.overlay.entries).toHaveLength(1);

  answer = open;
  await pass(300_000);
  expect(router.overlay.entries).toHaveLength(0);
  expect(names()).toEqual(['RouteContainer', 'T2iGenerateRoute']);
  // The screen's interval is gone with the screen, so nothing goes on asking.
  expect(vi.getTimerCount()).toBe(0);
});

test('only staff leave the notice by double taps on its picture', async () => {
  answer = closed;
  await act(check);
  // Nine is the first count at which the screen looks at the staff flag. With fewer taps this test
  // would pass without reaching it.
  for (let tap = 0; tap < 9; tap++) fireEvent.doubleClick(document.querySelector('main > img')!);
  await pass(0);
  expect(router.overlay.entries).toHaveLength(1);
});

// An error status lets the user through just as an open service does. The last case gets the
// closed answer and passes by the staff flag alone.
test.each([
  { what: 'an open service', given: open, isStaff: false },
  { what: 'a check that fails', given: { status: 500, body: {} }, isStaff: false },
  { what: 'a closed service for staff', given: closed, isStaff: true },
])('the check passes with $what', async (what) => {
  answer = what.given;
  isStaff = what.isStaff;
  await expect(check()).resolves.toBe(true);
  expect(router.overlay.entries).toHaveLength(0);
});
