import type { RefObject } from 'react';
import type { BuildContext } from '@/router';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import {
  showApp1stGenerateTutorial,
  type TutorialStep,
} from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { s } from '@/shared/themes/scale';
import { delay } from '@/shared/utils/delay';

const appearanceTab = 0;
const bangsTab = 1;

/** Highlights the appearance, the bangs and "Done". Ends if skipped, or if a target is missing. */
export async function showCharacterGenerateTutorial(
  context: BuildContext,
  tabs: AppTabs,
  done: RefObject<HTMLElement | null>,
): Promise<void> {
  const { l10n } = context;
  const above = { nipLocation: 'bottom', targetAlign: 'top' } as const;
  const page = (tab: number) => document.getElementById(tabs.pageId(tab));

  // The highlight doesn't follow its target, so wait for the screen's transition to end.
  do await delay(200);
  while (context.router.isMoving);
  const looks = { ...above, text: l10n.characterTutorialAppearance };
  if (!(await showStep(context, page(appearanceTab), looks, 1000))) return;

  tabs.select(bangsTab);
  await delay(350);
  const bangs = { ...above, text: l10n.characterTutorialBangs };
  if (!(await showStep(context, page(bangsTab), bangs, 500))) return;

  await showStep(context, done.current, {
    text: l10n.characterTutorialConfirm,
    buttonText: l10n.gotIt,
    nipLocation: 'top',
    targetAlign: 'bottom',
  });
}

/**
 * Resolves to whether the user continues, after a pause in which the step fades out. Another tab
 * may have covered the target by then.
 */
async function showStep(
  context: BuildContext,
  target: HTMLElement | null,
  step: Pick<TutorialStep, 'text' | 'buttonText' | 'nipLocation' | 'targetAlign'>,
  pause = 0,
): Promise<boolean> {
  // Waits until no help sheet or other page is on top.
  while (context.mounted && !context.isOnTop) await delay(200);
  if (!context.mounted || target === null || target.closest('[inert]')) return false;
  return new Promise((resolve) => {
    const mark = showApp1stGenerateTutorial(context, {
      ...step,
      target: { current: target },
      height: s(100),
      showButton: true,
      alignSkip: 'topLeft',
      onNext: () => void Promise.all([mark.close(), delay(pause)]).then(() => resolve(true)),
      onSkip: () => resolve(false),
    });
  });
}
