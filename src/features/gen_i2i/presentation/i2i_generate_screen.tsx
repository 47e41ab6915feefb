/*
 * Creates the settings of one image-to-image screen and wraps their pages in the shared generation
 * frame. The frame supplies the models, and the same `tabs` object goes to the frame and to the
 * pages, so the labels must stay in the order of the pages in `I2iSettings`.
 */
import { useState } from 'react';
import { isControlNet } from '@/features/gen_common/domain/i2i_type';
import { GenerationFrame } from '@/features/gen_common/presentation/generation_screen/generation_frame';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useWatch } from '@/state/react';
import type { I2iInitialInput } from '../domain/i2i_input';
import { i2iInputProvider } from '../state/i2i_input_notifier';
import { I2iSettings } from './i2i_settings';

/** Makes a picture from one of the user's pictures. */
export function I2iGenerateScreen(initial: I2iInitialInput) {
  const l10n = useL10n();
  const tabs = useAppTabs();
  // Each call makes a new provider, so it is kept in state; otherwise a render would start again
  // with fresh settings.
  const [input] = useState(() => i2iInputProvider(initial));
  const feature = useWatch(input, ({ i2iType }) => (isControlNet(i2iType) ? 'controlNet' : 'i2i'));
  return (
    <GenerationFrame
      title={l10n.i2i}
      eventType="I2i"
      feature={feature}
      tabs={tabs}
      tabLabels={[
        l10n.character,
        l10n.generationMethod,
        l10n.basedImage,
        l10n.reflectElements,
        l10n.model,
        l10n.notReflectElements,
      ]}
    >
      {(models) => <I2iSettings input={input} models={models} tabs={tabs} />}
    </GenerationFrame>
  );
}
