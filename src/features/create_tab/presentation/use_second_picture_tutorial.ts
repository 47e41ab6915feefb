import type { RefObject } from 'react';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { useStream } from '@/shared/hooks/use_stream';
import { showAppTutorial } from '@/shared/presentation/tutorial/show_app_tutorial';
import { selectedNextTabStreamProvider } from '@/shared/services/tab_state';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';

/** Set when the first picture is posted. */
const flag = 'shouldShow2ndTutorial';
const kindFromText = 1;
const pause = 500;

/** Who comes back after posting the first picture is shown a way to the next one. */
export function useSecondPictureTutorial(fromText: RefObject<HTMLElement | null>): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useStream(selectedNextTabStreamProvider, async (tab) => {
    if (tab !== 'GenerateRouterRoute') return;
    await delay(pause);
    const preferences = ref.read(preferenceProvider);
    const isFromText = ref.read(abTestConfigProvider).generate2ndTutorial === kindFromText;
    if (!context.mounted || !isFromText || !preferences.getBool(flag)) return;
    void preferences.set(flag, false);
    showAppTutorial(context, ref, {
      target: fromText,
      place: 't2i2nd',
      pictureAddress: preferences.getText('firstPostUrl') ?? '',
      onStart: () => void startGenerateSettings(context, ref, 't2i'),
    });
  });
}
