import { useEffect } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { aiModelsProvider } from '@/features/gen_common/ai_model/state/ai_models';
import { hashtagProvider } from '@/features/gen_common/state/post_hashtag';
import { shouldShowSwipeTutorialProvider } from '@/features/gen_common/state/swipe_tutorial';
import { useBackInterceptor, useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { AppSwipeOverlay } from '@/shared/presentation/tutorial/app_swipe_overlay';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef, useWatch } from '@/state/react';
import type { T2iInitialInput } from '../domain/t2i_input';
import { leaveTextField } from './leave_text_field';
import styles from './t2i_generate_screen.module.css';
import { T2iSettings } from './t2i_settings';

const promptTab = 1;

/** Makes a picture from words. */
export function T2iGenerateScreen(initial: T2iInitialInput) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  const isKeyboardOpen = useKeyboardIsOpen();
  const models = useWatch(aiModelsProvider('t2i'));
  const showsSwipeTutorial = useWatch(shouldShowSwipeTutorialProvider);
  useFreshAccount();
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
    tabs.select(promptTab);
  };

  return (
    <div className={styles.screen} data-keyboard={isKeyboardOpen || undefined}>
      <AppBar
        className={styles.bar}
        title={l10n.t2i}
        leading={<AppPopButton onPressed={leave} />}
      />
      <main className={styles.main}>
        <AppTabBar tabs={tabs} label={l10n.t2i} isScrollable>
          {l10n.character}
          {l10n.reflectElements}
          {l10n.size}
          {l10n.model}
          {ref.read(abTestConfigProvider).beautyScopeName(context)}
          {l10n.notReflectElements}
          {l10n.detailedSettings}
        </AppTabBar>
        {models.value?.length ? (
          <T2iSettings initial={initial} models={models.value} tabs={tabs} />
        ) : (
          <div className={styles.waiting}>
            {models.kind === 'loading' ? (
              <AppCircularProgressIndicator radius={18} strokeWidth={4} />
            ) : (
              <ReloadButton onPressed={() => ref.invalidate(aiModelsProvider('t2i'))} />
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
    if (first?.avatarS3 === '') void ref.notifier(charactersProvider).refreshCharacterList();
    ref.read(amplitudeServiceProvider).logEvent('viewCreatePage', { Type: 'T2i' });
  });
}
