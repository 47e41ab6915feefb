/*
 * Points a coach mark at the card of the tutorial's theme and starts the tutorial when the card is
 * tapped. dueThemeIdProvider says which theme is due; the matching card waits for the character
 * list and for its own animations, and then shows the mark. Showing it resets both flags behind
 * that provider, so no card is due any longer. The tap goes on to beginTutorial, which informs the
 * tutorial manager and opens the next page.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { tutorialManagerProvider } from '@/features/gen_common/state/tutorial_manager';
import { type BuildContext, useBuildContext, usePageIsOnTop } from '@/router';
import { ThemeDetailRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { isPopupDoneProvider } from '@/shared/presentation/tutorial/is_popup_done';
import { showCoachMark } from '@/shared/presentation/tutorial/show_coach_mark';
import { ThemeTutorialBalloon } from '@/shared/presentation/tutorial/theme_tutorial_balloon';
import { provider, type Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { ThemeHeading } from '../../domain/gen_theme';
import { tutorialThemeIdProvider } from '../../state/tutorial_theme_id';
import { toThemeGeneratePage } from '../open_theme';
import { atRest } from './show_theme_tutorial';

const shouldShowGenerateTutorialProvider = appBoolPreferenceProvider('shouldShowGenerateTutorial');

/** The theme whose card to highlight now: once after a sign-up, after the launch's dialogs. */
const dueThemeIdProvider = provider(
  (ref) =>
    ref.watch(shouldShowGenerateTutorialProvider) && ref.watch(isPopupDoneProvider)
      ? ref.watch(tutorialThemeIdProvider)
      : undefined,
  { name: 'dueThemeIdProvider' },
);

/** The first step of the tutorial that leads to a first picture. */
export function useCardTutorial(
  card: RefObject<Element | null>,
  theme: ThemeHeading,
  isFirst: boolean,
): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isOnTop = usePageIsOnTop();
  const isDue = useWatch(dueThemeIdProvider) === theme.themeId && isFirst && isOnTop;

  // The coach mark is independent of the card, and stays when the list unmounts that.
  const point = useEffectEvent((hasCharacter: boolean) => {
    const target = card.current;
    // The card may have been unmounted or made inert during the wait. Leaving before the flags
    // change keeps the tutorial due, so a card can still show it later.
    if (target === null || target.closest('[inert]') !== null) return;
    // Either of these two updates makes dueThemeIdProvider undefined, which turns isDue off and
    // runs the effect's cleanup. That can't stop this call, which is already past the isStillDue
    // check.
    ref.notifier(isPopupDoneProvider).set(false);
    ref.notifier(shouldShowGenerateTutorialProvider).update(false);
    const { letsCreateIllustWithCharacter, letsCreateIllust } = context.l10n;
    const text = hasCharacter ? letsCreateIllustWithCharacter : letsCreateIllust;
    const mark = showCoachMark(context, {
      target,
      radius: 20,
      place: 'top',
      content: <ThemeTutorialBalloon text={text} nipLocation="bottom" />,
      onTargetTap() {
        void mark.close();
        beginTutorial(context, ref, theme);
      },
    });
  });

  useEffect(() => {
    if (!isDue) return;
    // Belongs to this run of the effect: the cleanup clears it when the card unmounts, stops being
    // first or loses the top page, and a late answer is then ignored.
    let isStillDue = true;
    const characters = ref.read(characterRepositoryProvider).getCharacterList();
    // The request and the animations are waited for together, so the mark appears after the slower
    // of the two, not after their sum.
    void Promise.all([characters, atRest(card.current)]).then(([list]) => {
      // A failed request counts as having no character: it only selects the more general text and
      // doesn't hold back the tutorial.
      if (isStillDue) point(list.ok && list.value.characters.length > 0);
    });
    return () => {
      isStillDue = false;
    };
  }, [isDue, card, ref]);
}

function beginTutorial(context: BuildContext, ref: Ref, theme: ThemeHeading): void {
  const { themeId } = theme;
  const { themeTutorialShowDetailPage, openSensitiveFeature } = ref.read(abTestConfigProvider);
  // Comes before the navigation, because the hooks of the page that opens read the same manager
  // and should find it prepared.
  ref.notifier(tutorialManagerProvider).standBy(themeId, themeTutorialShowDetailPage);
  // With sensitive features off, the guard of the detail page would block it.
  if (themeTutorialShowDetailPage && openSensitiveFeature) {
    void context.push(ThemeDetailRoute({ themeId }));
  } else toThemeGeneratePage(context, theme);
}
