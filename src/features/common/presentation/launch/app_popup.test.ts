import type { ReactElement } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import type { AppRouter } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import type { ModalEntry } from '@/router/stack_entry';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { success } from '@/shared/domain/result';
import type { JsonMap } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import {
  analyticsProvider,
  contestBonusHistoryBoxProvider,
  loginHistoryBoxProvider,
  remoteConfigProvider,
} from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import { startTestRouter } from '@/testing/test_router';
import { showAppPopup } from './app_popup';

let router: AppRouter;
let isDone: boolean;
const logEvent = vi.fn();

async function launch(
  bonus: JsonMap,
  { latest = 0, registration = 0, newest = 0, isQuestOpen = true } = {},
): Promise<Container> {
  const stored = {
    ...(latest ? { officialNotification: latest } : {}),
    ...(registration ? { registrationOfficialNotification: registration } : {}),
  };
  const announcements = newest ? [{ id: newest } as OfficialNotification] : [];
  const repository = { getOfficialNotifications: async () => success(announcements) };
  const emptyBox = { put: () => 1, since: () => [] };
  const ref: Container = new Container([
    override(preferenceProvider, memoryPreferences(stored)),
    override(officialNotificationRepositoryProvider, repository as never),
    override(appHttpClientProvider, { post: async () => bonus } as never),
    override(remoteConfigProvider, fixedRemoteConfig({ is_quest_open: isQuestOpen })),
    override(analyticsProvider, { start() {}, setUserProperty() {}, logEvent }),
    override(loginHistoryBoxProvider, emptyBox),
    override(contestBonusHistoryBoxProvider, emptyBox),
  ]);
  router = await startTestRouter(ref, OnboardingRoute);
  isDone = false;
  void showAppPopup(router.root.top!.context, ref, false).then(() => {
    isDone = true;
  });
  await vi.advanceTimersByTimeAsync(0);
  return ref;
}

function openDialogs(): readonly ModalEntry[] {
  return router.root.entries.filter(
    (entry): entry is ModalEntry => entry.kind === 'modal' && entry.phase !== 'leaving',
  );
}

/** The dialogs above the page, including the shared barrier. */
function dialogs(): readonly string[] {
  return openDialogs().map((entry) => {
    const body = entry.render() as ReactElement<{ builder: (context: unknown) => ReactElement }>;
    return body ? (body.props.builder(entry.context).type as () => void).name : 'shade';
  });
}

async function closeTop(thenWait: number): Promise<void> {
  openDialogs().at(-1)!.context.close();
  await vi.advanceTimersByTimeAsync(thenWait);
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const mission = {
  mission_state_id: 7,
  mission_type: 'CONSECUTIVE_LOGIN',
  diamonds: 15,
  invite_slots: 0,
  target_times: 3,
  current_times: 3,
  reward_received: false,
  status: 'ACHIEVED',
};
const login = ['Login Bonus', 20];
const rookie = ['Rookie Bonus', 30];
const candy = { id: '1', name: 'Melon', s3: '', point: 3, quantity: 1 };

test('the pop-ups are shown in turn over one barrier', async () => {
  const bonus = { supply: true, ticket: [rookie, login], exp: '1/3', vote_items: [candy], mission };
  await launch(bonus, { latest: 4, registration: 2, newest: 5 });
  expect(dialogs()).toEqual(['RookieBonusDialog']);
  await closeTop(0);
  expect(dialogs()).toEqual(['shade', 'DailyBonusDialog']);
  router.back();
  expect(dialogs()).toEqual(['shade', 'DailyBonusDialog']);
  await closeTop(799);
  expect(dialogs()).toEqual(['shade']);
  await vi.advanceTimersByTimeAsync(1);
  expect(dialogs()).toEqual(['shade', 'ContestDailyBonusDialog']);
  await closeTop(800);
  expect(dialogs()).toEqual(['shade', 'MissionClearDialog']);
  expect(logEvent).toHaveBeenCalledExactlyOnceWith('Quest Achieved', expect.anything());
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
    shown: ['RookieBonusDialog'],
  },
  {
    what: 'a quest while quests are closed',
    bonus: { supply: true, mission },
    isQuestOpen: false,
    shown: [],
  },
  {
    what: 'a quest that this client does not know',
    bonus: {
      supply: true,
      ticket: [login],
      exp: '1/3',
      mission: { ...mission, mission_type: 'DANCE' },
    },
    shown: ['shade', 'DailyBonusDialog'],
  },
  {
    what: 'a bonus that another account has taken',
    bonus: { supply: false, error: 'ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE' },
    shown: ['SameDeviceDailyBonusDialog'],
  },
])('$what', async ({ bonus, shown, isQuestOpen = true }) => {
  await launch(bonus, { isQuestOpen });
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
