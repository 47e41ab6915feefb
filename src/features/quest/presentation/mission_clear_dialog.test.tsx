// @vitest-environment happy-dom
import { cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { diamondRepositoryProvider } from '@/features/diamond_and_ticket/data/diamond_repository';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { en } from '@/gen_l10n/en';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { type BuildContext, useBuildContext } from '@/router';
import { type Result, success } from '@/shared/domain/result';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { NetworkException } from '@/shared/network/network_exception';
import { analyticsProvider, remoteConfigProvider } from '@/shared/services/device_providers';
import { type Override, override } from '@/state';
import { useWatch } from '@/state/react';
import { renderPage } from '@/testing/render_page';
import { missionRepositoryProvider } from '../data/mission_repository';
import type { Mission } from '../domain/mission';
import { showMissionClearDialog } from './show_mission_clear_dialog';

afterEach(cleanup);

const mission: Mission = {
  missionId: 7,
  missionType: 'post',
  diamonds: 20,
  inviteSlots: 0,
  targetTimes: 1,
  currentTimes: 1,
  rewardReceived: false,
  missionState: 'achieved',
};

/**
 * Set on each render of `Page`, so the tests can open the dialog from the page and later ask
 * whether that page is still there.
 */
let page: BuildContext;
function Page() {
  page = useBuildContext();
  // Watching the balance makes the page fetch it once at the start, and again after it is
  // invalidated. Without a watcher the calls of `getDiamond` would not show a refetch.
  useWatch(asyncDiamondProvider);
  return null;
}

async function openDialog(rewards: Override) {
  const getDiamond = vi.fn(async () => success({}));
  const { container } = await renderPage(<Page />, [
    override(remoteConfigProvider, fixedRemoteConfig({ is_quest_open: true })),
    override(analyticsProvider, { logEvent: () => {} } as never),
    override(diamondRepositoryProvider, { getDiamond } as never),
    rewards,
  ]);
  // Not awaited, because this promise settles only when the dialog is gone. It is returned so that
  // a test can wait for that after pressing the buttons.
  const closed = showMissionClearDialog(page, container, mission);
  return { closed, getDiamond, button: await screen.findByRole('button', { name: en.get }) };
}

test('a reward is requested once, and the balance refetched only when it was paid', async () => {
  let pay = (_: Result<void>) => {};
  // Keeps the claim pending until the test calls `pay`, which leaves time to click again and to
  // look at the balance before payment.
  const answer = new Promise<Result<void>>((done) => {
    pay = done;
  });
  const receiveReward = vi.fn(() => answer);
  const { closed, getDiamond, button } = await openDialog(
    override(missionRepositoryProvider, {
      receiveReward,
      getMissionsList: async () => success([]),
    } as never),
  );
  // The second click arrives while the first claim is still unanswered and must not send another
  // one. The single call carries the mission's id, 7.
  await userEvent.dblClick(button);
  expect(receiveReward.mock.calls).toEqual([[7]]);
  // So far there is only the page's own first fetch; the second may come only after `pay`.
  expect(getDiamond).toHaveBeenCalledTimes(1);

  pay(success(undefined));
  await screen.findByRole('dialog', { name: en.receivedRewards });
  expect(getDiamond).toHaveBeenCalledTimes(2);
  await userEvent.click(screen.getByRole('button', { name: 'OK' }));
  await closed;
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // Closing the reward and the quest dialog must not take the page beneath them along.
  expect(page.mounted).toBe(true);
});

test('a reward that another account took on this device says so, and can be requested again', async () => {
  // The refusal arrives as a JSON list holding the sentence. Only the HTTP client is replaced
  // here, so the real repository has to turn that sentence into its refusal code.
  const body = '["You have already received this reward on the same device."]';
  const patch = () => Promise.reject(new NetworkException(body, 400));
  const { button, getDiamond } = await openDialog(
    override(appHttpClientProvider, { patch, get: async () => [] } as never),
  );
  await userEvent.click(button);
  await screen.findByRole('dialog', { name: en.alreadyReceivedOnOtherAccount });
  await userEvent.click(screen.getByRole('button', { name: 'OK' }));
  // After a refusal the button must leave its disabled state, or the user could not try again.
  await waitFor(() => expect(button.getAttribute('aria-disabled')).toBe('false'));
  // Nothing was paid, so the first fetch remains the only one.
  expect(getDiamond).toHaveBeenCalledTimes(1);
});
