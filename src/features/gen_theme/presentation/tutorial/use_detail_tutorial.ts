/*
 * Leads the user from the detail page of the tutorial's theme to its cards. One effect shows the
 * coach mark while the page is visible and its theme is loaded, and takes it back when that ends.
 * The other finishes a tutorial on standby if the theme fails to load or the page is closed. A tap
 * or a skip sets isDone, which keeps the mark away until the page is mounted anew.
 */
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { tutorialManagerProvider } from '@/features/gen_common/state/tutorial_manager';
import { useBackInterceptor, useBuildContext, usePageIsVisible } from '@/router';
import { l10nText } from '@/shared/utils/bilingual_text';
import type { AsyncValue } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { GenTheme } from '../../domain/gen_theme';
import { tutorialThemeIdProvider } from '../../state/tutorial_theme_id';
import { toThemeGeneratePage } from '../open_theme';
import { showThemeTutorial } from './show_theme_tutorial';

/** Highlights the button that opens the cards, at every visit to the tutorial's theme. */
export function useDetailTutorial(
  themeId: string,
  theme: AsyncValue<GenTheme>,
  tryButton: RefObject<Element | null>,
): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isVisible = usePageIsVisible();
  const isTutorial = useWatch(tutorialThemeIdProvider) === themeId;
  const { isStandBy } = useWatch(tutorialManagerProvider);
  const [isDone, setDone] = useState(false);
  const leadsOn = isTutorial && !isDone && theme.kind !== 'error';
  // An error turns leadsOn off and removes the interceptor, so the user isn't held on a page
  // without a button to point at.
  useBackInterceptor(isStandBy && leadsOn ? () => true : undefined);

  const point = useEffectEvent(() => {
    if (theme.kind !== 'data') return;
    return showThemeTutorial(context, {
      target: tryButton,
      text: context.l10n.themeTutorialDetailPage(l10nText(context, theme.value.themeName)),
      pause: 300,
      onNext() {
        setDone(true);
        toThemeGeneratePage(context, theme.value);
      },
      onEnd() {
        setDone(true);
        ref.notifier(tutorialManagerProvider).endTutorial(themeId);
      },
    });
  });
  // A plain boolean as the effect's only dependency: a new theme object, such as after a bookmark
  // change, doesn't restart the mark, and point still reads the latest theme.
  const isDue = leadsOn && isVisible && theme.kind === 'data';
  useEffect(() => (isDue ? point() : undefined), [isDue]);

  const hasFailed = theme.kind === 'error';
  useEffect(() => {
    if (!isStandBy) return;
    const finish = () => ref.notifier(tutorialManagerProvider).finish();
    if (hasFailed) finish();
    return () => {
      // The cleanup also runs when isStandBy or hasFailed changes; only an unmounted context means
      // that the page was closed.
      if (!context.mounted) finish();
    };
  }, [isStandBy, hasFailed, context, ref]);
}
