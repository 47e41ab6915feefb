import { isValidElement, type ReactElement } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import { memoryPreferences } from '@/platform/preferences';
import type { AppRouter } from '@/router';
import type { Mission } from '@/router/route_types';
import { OnboardingRoute } from '@/router/routes';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { success } from '@/shared/domain/result';
import { Container, override } from '@/state';
import { startTestRouter } from '@/testing/test_router';
import {
  type JoinedFeatures,
  joinedFeaturesProvider,
  type TicketDistResponse,
} from '../joined_features';
import { showAppPopup } from './app_popup';

let router: AppRouter;
let isDone: boolean;

async function launch(
  bonus: TicketDistResponse,
  { latest = 0, registration = 0, newest = 0, features = {} as JoinedFeatures } = {},
): Promise<Container> {
  const stored = {
    ...(latest ? { officialNotification: latest } : {}),
    ...(registration ? { registrationOfficialNotification: registration } : {}),
  };
  const announcements = newest ? [{ id: newest } as OfficialNotification] : [];
  const repository = { getOfficialNotifications: async () => success(announcements) };
  const ref: Container = new Container([
    override(preferenceProvider, memoryPreferences(stored)),
    override(officialNotificationRepositoryProvider, repository as never),
    override(joinedFeaturesProvider, {
      ticketDist: async () => success(bonus),
      rookieBonusDialog: (exp) => `rookie ${exp}`,
      dailyBonusDialog: (_isLaunch, tickets) => `daily ${tickets.map(({ name }) => name)}`,
      contestDailyBonusDialog: () => 'contest',
      isMissionToShow: () => true,
      missionClearDialog: () => 'mission',
      ...features,
    }),
  ]);
  router = await startTestRouter(ref, OnboardingRoute);
  isDone = false;
  void showAppPopup(router.root.top!.context, ref, false).then(() => {
    isDone = true;
  });
  await vi.advanceTimersByTimeAsync(0);
  return ref;
}

/** What lies over the page, the shade behind the queue included. */
function dialogs(): readonly string[] {
  return router.root.entries.flatMap((entry) => {
    if (entry.kind !== 'modal' || entry.phase === 'leaving') return [];
    const body = entry.render() as ReactElement<{ builder: (context: unknown) => unknown }> | null;
    const dialog = body?.props.builder(entry.context) ?? 'shade';
    return [isValidElement(dialog) ? (dialog.type as () => void).name : String(dialog)];
  });
}

async function closeTop(thenWait: number): Promise<void> {
  router.back();
  await vi.advanceTimersByTimeAsync(thenWait);
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const mission = {} as Mission;
const login = { name: 'Login Bonus', count: 20 };
const rookie = { name: 'Rookie Bonus', count: 30 };

test('the pop-ups follow each other over one shade', async () => {
  const bonus = { supply: true, ticket: [rookie, login], exp: '1/3', voteItems: [{}], mission };
  await launch(bonus, { latest: 4, registration: 2, newest: 5 });
  expect(dialogs()).toEqual(['rookie 1/3']);
  await closeTop(0);
  expect(dialogs()).toEqual(['shade', 'daily Login Bonus']);
  await closeTop(799);
  expect(dialogs()).toEqual(['shade']);
  router.back();
  await vi.advanceTimersByTimeAsync(1);
  expect(dialogs()).toEqual(['shade', 'contest']);
  await closeTop(800);
  expect(dialogs()).toEqual(['shade', 'mission']);
  await closeTop(800);
  expect(dialogs()).toEqual(['shade', 'OfficialNotificationDialog']);
  expect(isDone).toBe(false);
  await closeTop(0);
  expect(dialogs()).toEqual([]);
  expect(isDone).toBe(true);
});

test.each([
  { what: 'nothing granted', bonus: { supply: false, ticket: [login], exp: '1/3' }, shown: [] },
  {
    what: 'the rookie bonus alone',
    bonus: { supply: true, ticket: [rookie], exp: '1/3' },
    shown: ['rookie 1/3'],
  },
  {
    what: 'a mission that is not to show',
    bonus: { supply: true, mission },
    features: { isMissionToShow: () => false },
    shown: [],
  },
  {
    what: 'a bonus that another account has taken',
    bonus: { error: 'ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE' },
    shown: ['SameDeviceDailyBonusDialog'],
  },
])('$what', async ({ bonus, shown, features }) => {
  await launch(bonus, { features });
  expect(dialogs()).toEqual(shown);
});

test.each([
  { latest: 0, registration: 0, newest: 3, isShown: false },
  { latest: 3, registration: 3, newest: 4, isShown: true },
  { latest: 4, registration: 3, newest: 4, isShown: false },
])('announcement $newest after $latest, since $registration: $isShown', async (given) => {
  const ref = await launch({}, given);
  expect(dialogs()).toEqual(given.isShown ? ['shade', 'OfficialNotificationDialog'] : []);
  expect(ref.read(preferenceProvider).getInt('registrationOfficialNotification')).toBe(3);
});
