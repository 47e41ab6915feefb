/*
 * Points a tutorial at one of three ways to make a picture when the user comes back to the Create
 * tab and a stored flag asks for it. The tab stream sets isBack; isDue also needs the page on top
 * and no level ticket tutorial ahead. Once it is due, a timer runs show, which clears the flag.
 */
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { GenerateType } from '@/features/gen_common/domain/generate_type';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { useIsLevelTicketTutorialAhead } from '@/features/header/presentation/use_level_ticket_tutorial';
import { useBuildContext, usePageIsOnTop } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { useStream } from '@/shared/hooks/use_stream';
import { selectedNextTabStreamProvider } from '@/shared/presentation/navigation/tab_state';
import { showAppTutorial } from '@/shared/presentation/tutorial/show_app_tutorial';
import { useProviderRef } from '@/state/react';

/** By their number in the remote configuration; any other number means the themes. */
const ways: Readonly<Record<number, GenerateType>> = { 1: 't2i', 2: 'i2i' };
/**
 * In milliseconds, from the tutorial becoming due to its display.
 */
const pause = 500;

/** After the first post, suggests a way to make the next picture. */
export function useSecondPictureTutorial(
  page: RefObject<HTMLElement | null>,
  targets: Readonly<Record<GenerateType, RefObject<HTMLElement | null>>>,
): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  const [isBack, setBack] = useState(false);
  const isOnTop = usePageIsOnTop();
  const isDue = !useIsLevelTicketTutorialAhead() && isBack && isOnTop;

  useStream(selectedNextTabStreamProvider, (tab) => {
    // Choosing another tab sets this to false, and the effect's cleanup then cancels a waiting
    // timer.
    setBack(tab === 'GenerateRouterRoute' && GeneratePrefsDataSource.shouldShow2ndTutorial(ref));
  });

  // As an effect event, it sees the latest props without being a dependency of the effect, so a
  // render does not restart the timer.
  const show = useEffectEvent(() => {
    setBack(false);
    const way = ways[ref.read(abTestConfigProvider).generate2ndTutorial] ?? 'theme';
    // The flag is cleared only after this check, so a missing target leaves the tutorial for the
    // next return to the tab.
    if (targets[way].current === null) return;
    GeneratePrefsDataSource.setShouldShow2ndTutorial(ref, false);
    // The page may still be scrolled down to the theme of the first picture.
    page.current?.scrollTo({ top: 0 });
    showAppTutorial(context, ref, {
      target: targets[way],
      place: `${way}2nd`,
      pictureAddress: GeneratePrefsDataSource.firstPostUrl(ref),
      onStart: () => void startGenerateSettings(context, ref, way, { shouldSetI2iSrc: true }),
    });
  });

  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(show, pause);
    return () => clearTimeout(timer);
  }, [isDue]);
}
