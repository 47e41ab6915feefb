import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { showReward } from '@/features/quest/presentation/receive_reward';
import type { BuildContext } from '@/router';
import { RewardRoute } from '@/router/routes';
import { whenMade } from '@/shared/network/make_once';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestRewardCatalog, requestRewardGrant } from '../data/reward_requests';
import { getLevelCheck, lastLevelProvider } from '../state/level_state';

/** Loads the catalogue of the levels' rewards, then opens it. */
export async function openRewards(context: BuildContext, ref: Ref): Promise<void> {
  const catalog = await orErrorScreen(context, requestRewardCatalog(ref));
  void context.push(RewardRoute({ catalog }));
}

/** Claims the reward of a level. */
export async function postRewardGrant(
  context: BuildContext,
  ref: Ref,
  level: number,
): Promise<void> {
  const grant = await requestRewardGrant(ref, level);
  whenMade(grant, () => {
    ref.notifier(lastLevelProvider).noteGranted(level);
    ref.invalidate(asyncDiamondProvider);
  });
  // Also after a refusal: the reward may have been received on another device.
  void getLevelCheck(ref);
  await orErrorScreen(context, grant);
  void showReward(context, ref, context.l10n.receivedRewardsForLevel(level));
}
