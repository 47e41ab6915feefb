import { type ReactNode, useEffect } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { useBackInterceptor, useBuildContext } from '@/router';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { AppSwipeOverlay } from '@/shared/presentation/tutorial/app_swipe_overlay';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef, useWatch } from '@/state/react';
import type { AiModel, AiModelTargetFeature } from '../../ai_model/domain/ai_model';
import { aiModelsProvider } from '../../ai_model/state/ai_models';
import { hashtagProvider } from '../../state/post_hashtag';
import { shouldShowSwipeTutorialProvider } from '../../state/swipe_tutorial';
import styles from './generation_frame.module.css';
import { leaveTextField } from './leave_text_field';

interface Props {
  readonly title: string;
  /** What analytics calls the screen. */
  readonly eventType: 'T2i' | 'I2i';
  readonly tabs: AppTabs;
  readonly tabLabels: readonly string[];
  /** The kind of picture whose models are offered. */
  readonly feature: AiModelTargetFeature;
  readonly onSwipeTutorialEnd?: () => void;
  /** The pages of settings and the bottom bar, once there is at least one model. */
  readonly children: (models: readonly AiModel[]) => ReactNode;
}

/** What stands around the settings of a screen that makes a picture from words or from a picture. */
export function GenerationFrame(props: Props) {
  const { title, eventType, tabs, tabLabels, feature, onSwipeTutorialEnd, children } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const isKeyboardOpen = useKeyboardIsOpen();
  const models = useWatch(aiModelsProvider(feature));
  const showsSwipeTutorial = useWatch(shouldShowSwipeTutorialProvider);
  useFreshAccount();
  useOnMount(() => {
    ref.read(amplitudeServiceProvider).logEvent('viewCreatePage', { Type: eventType });
  });
  useEffect(leaveTextField, [tabs.index]);

  const forgetHashtag = () => ref.notifier(hashtagProvider).set('');
  // A swipe between the tabs is easily taken for the way back: only the arrow leaves.
  useBackInterceptor(() => {
    forgetHashtag();
    return true;
  });
  const leave = () => {
    forgetHashtag();
    context.close();
  };
  const endSwipeTutorial = () => {
    ref.notifier(shouldShowSwipeTutorialProvider).update(false);
    onSwipeTutorialEnd?.();
  };

  return (
    <div className={styles.screen} data-keyboard={isKeyboardOpen || undefined}>
      <AppBar className={styles.bar} title={title} leading={<AppPopButton onPressed={leave} />} />
      <main className={styles.main}>
        <AppTabBar tabs={tabs} label={title} isScrollable>
          {tabLabels}
        </AppTabBar>
        {models.value?.length ? (
          children(models.value)
        ) : (
          <div className={styles.waiting}>
            {models.kind === 'loading' ? (
              <AppCircularProgressIndicator radius={18} strokeWidth={4} />
            ) : (
              <ReloadButton onPressed={() => ref.invalidate(aiModelsProvider(feature))} />
            )}
          </div>
        )}
      </main>
      {showsSwipeTutorial && <AppSwipeOverlay place="illustration" onClose={endSwipeTutorial} />}
    </div>
  );
}

/** Prices and pictures count from here on, so what is old of them is asked for anew. */
function useFreshAccount(): void {
  const ref = useProviderRef();
  // The settings show the characters, but only once the models are there.
  useEffect(() => ref.listen(charactersProvider, () => {}), [ref]);
  useOnMount(() => {
    ref.invalidate(asyncDiamondProvider);
    const [first] = ref.read(charactersProvider).characters;
    if (first?.avatarS3 === '') void ref.notifier(charactersProvider).load();
  });
}
