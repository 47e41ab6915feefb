/*
 * Turns the current settings into the one button that makes sense now: pick a picture, wait, try
 * again or generate. The choice comes from `prepareGenerationStatus`, which is computed anew on
 * each render, so a finished upload or preprocessing moves the bar on by itself. Only the ready
 * state carries a source image, and that image is what `prepareI2i` receives on a press.
 */
import { useState } from 'react';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { isControlNet } from '@/features/gen_common/domain/i2i_type';
import { GenerateBottomWidget } from '@/features/gen_common/presentation/generate_bottom_widget';
import { GenerateButtonV2 } from '@/features/gen_common/presentation/generate_button_v2';
import { useBuildContext, useForm } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { chosenInput, prepareGenerationStatus } from '../domain/i2i_input';
import { requiredDiamondCount } from '../domain/i2i_price';
import { type I2iInputProvider, i2iInputProvider } from '../state/i2i_input_notifier';
import { prepareI2i } from './prepare_i2i';
import { preprocessBaseImage } from './preprocess_base_image';

/**
 * Shared by the three buttons that stand in for the generate button, so the bar doesn't change
 * size between those steps.
 */
const fullWidth = { width: '100%', height: s(48) };

interface Props {
  readonly input: I2iInputProvider;
  readonly model: AiModel;
  /**
   * Called when no base picture is chosen yet. The parent decides how to ask for one.
   */
  readonly onPictureWanted: () => void;
}

/** The generate button, or a button for the step that is still missing. */
export function I2iGenerateBar(props: Props) {
  return (
    <GenerateBottomWidget showHoldingDiamonds={!useKeyboardIsOpen()}>
      <NextStep {...props} />
    </GenerateBottomWidget>
  );
}

function NextStep({ input, model, onPictureWanted }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const settings = useWatch(input);
  // The settings of a provider built without initial values, read once and kept. `useForm` gets
  // them next to the current ones, so the comparison is against plain defaults and not against
  // what this screen was opened with.
  const [untouched] = useState(() => chosenInput(ref.read(i2iInputProvider({}))));
  const status = prepareGenerationStatus(settings);
  useForm(chosenInput(settings), untouched);
  switch (status.kind) {
    case 'requireUploadBaseImage':
      return (
        <AppElevatedButton {...fullWidth} text={l10n.inputImage} onPressed={onPictureWanted} />
      );
    // No `onPressed` here: there is nothing to do until the derived picture arrives.
    case 'preprocessing':
      return (
        <AppElevatedButton
          {...fullWidth}
          label={l10n.loading}
          child={
            <AppCircularProgressIndicator radius={12} strokeWidth={3} color="var(--on-accent)" />
          }
        />
      );
    // Calling `preprocessBaseImage` again works because it skips entries that are ready or in
    // flight, but not failed ones.
    case 'failed':
      return (
        <AppElevatedButton
          {...fullWidth}
          text={l10n.reload}
          onPressed={() => void preprocessBaseImage(context, ref, input)}
        />
      );
    // The button gets the number that belongs to the type: `conditioningScale` for the types where
    // `isControlNet` holds, `strength` otherwise. With a strength of 75 and a scale of 50, `depth`
    // passes 50 and `normal` passes 75.
    case 'ready':
      return (
        <GenerateButtonV2
          place="i2i"
          price={requiredDiamondCount(ref.read(abTestConfigProvider), settings, model.id)}
          aiModelId={model.id}
          onGenerate={(press) =>
            prepareI2i(context, ref, press, settings, status.generationSourceImage)
          }
          rawPrompt={settings.prompt}
          negativePrompt={settings.negativePrompt}
          strength={isControlNet(settings.i2iType) ? settings.conditioningScale : settings.strength}
          i2iType={settings.i2iType}
        />
      );
  }
}
