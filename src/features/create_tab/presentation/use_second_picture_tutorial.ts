import type { RefObject } from 'react';
import type { GenerateType } from '@/features/gen_common/domain/generate_type';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { useStream } from '@/shared/hooks/use_stream';
import { showAppTutorial } from '@/shared/presentation/tutorial/show_app_tutorial';
import { selectedNextTabStreamProvider } from '@/shared/services/tab_state';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';

/** By the number under which the remote configuration names them; any other means the themes. */
const ways: Readonly<Record<number, GenerateType>> = { 1: 't2i', 2: 'i2i' };
const pause = 500;

/** Who comes back after posting the first picture is shown a way to the next one. */
export function useSecondPictureTutorial(
  targets: Readonly<Record<GenerateType, RefObject<HTMLElement | null>>>,
): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useStream(selectedNextTabStreamProvider, async (tab) => {
    if (tab !== 'GenerateRouterRoute') return;
    await delay(pause);
    const way = ways[ref.read(abTestConfigProvider).generate2ndTutorial] ?? 'theme';
    if (!context.mounted || targets[way].current === null) return;
    if (!GeneratePrefsDataSource.shouldShow2ndTutorial(ref)) return;
    GeneratePrefsDataSource.setShouldShow2ndTutorial(ref, false);
    showAppTutorial(context, ref, {
      target: targets[way],
      place: `${way}2nd`,
      pictureAddress: GeneratePrefsDataSource.firstPostUrl(ref),
      onStart: () => void startGenerateSettings(context, ref, way, { shouldSetI2iSrc: true }),
    });
  });
}
