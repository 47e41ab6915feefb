import { GenerationFrame } from '@/features/gen_common/presentation/generation_screen/generation_frame';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef } from '@/state/react';
import type { T2iInitialInput } from '../domain/t2i_input';
import { T2iSettings } from './t2i_settings';

const promptTab = 1;

/** Makes a picture from text. */
export function T2iGenerateScreen(initial: T2iInitialInput) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  return (
    <GenerationFrame
      title={l10n.t2i}
      eventType="T2i"
      feature="t2i"
      tabs={tabs}
      tabLabels={[
        l10n.character,
        l10n.reflectElements,
        l10n.size,
        l10n.model,
        ref.read(abTestConfigProvider).beautyScopeName(context),
        l10n.styleTransfer,
        l10n.notReflectElements,
        l10n.detailedSettings,
      ]}
      onSwipeTutorialEnd={() => tabs.select(promptTab)}
    >
      {(models) => <T2iSettings initial={initial} models={models} tabs={tabs} />}
    </GenerationFrame>
  );
}
