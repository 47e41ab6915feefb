import { levelProvider } from '@/features/level/state/level_state';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { type Ref, stateProvider } from '@/state';
import { chooseTips, fallbackTips, type Tips } from '../domain/tips';

/** The tip in the waiting view. Each wait starts with a new one. */
export const tipsProvider = stateProvider<Tips>(() => fallbackTips, {
  name: 'tipsProvider',
  keepAlive: true,
});

/** Renders nothing: picks a random tip for the next wait. */
export function drawTips(ref: Ref): void {
  const configured = ref.read(abTestConfigProvider).tips;
  ref.notifier(tipsProvider).set(chooseTips(configured, ref.read(levelProvider)));
}
