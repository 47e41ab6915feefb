import { stateProvider } from '@/state';

export interface TutorialManager {
  /** Whether the walk through the first theme has ended during this run. */
  readonly isFinished: boolean;
}

export const tutorialManagerProvider = stateProvider<TutorialManager>(
  () => ({ isFinished: false }),
  { name: 'tutorialManagerProvider', keepAlive: true },
);
