import { type ReactNode, useEffect } from 'react';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { AppSwipeOverlay } from '@/shared/presentation/tutorial/app_swipe_overlay';
import { useProviderRef, useWatch } from '@/state/react';
import type { AiModel, AiModelTargetFeature } from '../../ai_model/domain/ai_model';
import { aiModelsProvider } from '../../ai_model/state/ai_models';
import { GenerationShell, GenerationWait } from './generation_shell';

const shouldShowSwipeTutorialProvider = appBoolPreferenceProvider('shouldShowSwipeTutorialKey');

interface Props {
  readonly title: string;
  /** The screen's name in analytics. */
  readonly eventType: 'T2i' | 'I2i';
  readonly tabs: AppTabs;
  readonly tabLabels: readonly string[];
  /** The kind of picture whose models are offered. */
  readonly feature: AiModelTargetFeature;
  readonly onSwipeTutorialEnd?: () => void;
  /** The settings and the bottom bar, rendered once there is at least one model. */
  readonly children: (models: readonly AiModel[]) => ReactNode;
}

/** The frame of the screens that make a picture from text or from a picture. */
export function GenerationFrame(props: Props) {
  const { title, eventType, tabs, tabLabels, feature, onSwipeTutorialEnd, children } = props;
  const ref = useProviderRef();
  const models = useWatch(aiModelsProvider(feature));
  const showsSwipeTutorial = useWatch(shouldShowSwipeTutorialProvider);
  useEffect(leaveTextField, [tabs.index]);

  const endSwipeTutorial = () => {
    ref.notifier(shouldShowSwipeTutorialProvider).update(false);
    onSwipeTutorialEnd?.();
  };
  return (
    <GenerationShell
      title={title}
      eventType={eventType}
      // A swipe between the tabs is easily mistaken for the back gesture.
      keepsBack
      cover={
        showsSwipeTutorial && <AppSwipeOverlay place="illustration" onClose={endSwipeTutorial} />
      }
    >
      {models.value?.length ? (
        <>
          <AppTabBar tabs={tabs} label={title} isScrollable>
            {tabLabels}
          </AppTabBar>
          {children(models.value)}
        </>
      ) : (
        <GenerationWait
          hasFailed={models.kind !== 'loading'}
          onReload={() => ref.invalidate(aiModelsProvider(feature))}
        />
      )}
    </GenerationShell>
  );
}
