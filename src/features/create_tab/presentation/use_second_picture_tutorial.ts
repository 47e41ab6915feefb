import type { RefObject } from 'react';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { useStream } from '@/shared/hooks/use_stream';
import { showAppTutorial } from '@/shared/presentation/tutorial/show_app_tutorial';
import { selectedNextTabStreamProvider } from '@/shared/services/tab_state';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';

const kindFromText = 1;
const pause = 500;

/** Who comes back after posting the first picture is shown a way to the next one. */
export function useSecondPictureTutorial(fromText: RefObject<HTMLElement | null>): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useStream(selectedNextTabStreamProvider, async (tab) => {
    if (tab !== 'GenerateRouterRoute') return;
    await delay(pause);
    const isFromText = ref.read(abTestConfigProvider).generate2ndTutorial === kindFromText;
    if (!context.mounted || !isFromText || !GeneratePrefsDataSource.shouldShow2ndTutorial(ref))
      return;
    GeneratePrefsDataSource.setShouldShow2ndTutorial(ref, false);
    showAppTutorial(context, ref, {
      target: fromText,
      place: 't2i2nd',
      pictureAddress: GeneratePrefsDataSource.firstPostUrl(ref),
      onStart: () => void startGenerateSettings(context, ref, 't2i'),
    });
  });
}
