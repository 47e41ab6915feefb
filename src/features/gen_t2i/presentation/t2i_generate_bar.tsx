import { useState } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { othersCharacters } from '@/features/character_select/domain/others_characters';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import type { GenerationRequest } from '@/features/gen_common/domain/generation_request';
import { GenerateBottomWidget } from '@/features/gen_common/presentation/generate_bottom_widget';
import { GenerateButtonV2 } from '@/features/gen_common/presentation/generate_button_v2';
import { useBuildContext, useForm } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import { shouldDisableGenerateButton } from '../domain/should_disable_generate_button';
import { inputForModel, isCharacterEnough, orderedInput } from '../domain/t2i_input';
import { calculateT2iPrice } from '../domain/t2i_price';
import { type T2iInputProvider, t2iInputProvider } from '../state/t2i_input_notifier';
import { prepareT2i, prepareTwoShot } from './prepare_t2i';

interface Props {
  readonly input: T2iInputProvider;
  readonly model: AiModel;
}

/** The generate button, which sends the current settings of the screen. */
export function T2iGenerateBar({ input, model }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const isKeyboardOpen = useKeyboardIsOpen();
  const settings = useWatch(input);
  const list = useWatch(charactersProvider);
  const { characters, isTwoShot } = settings;
  const [defaults] = useState(() => t2iInputProvider({}));
  const untouched = inputForModel(useWatch(defaults), model, {});
  useForm(orderedInput(settings), orderedInput(untouched));
  const isEnough = isCharacterEnough(settings);
  // Else the picture would be charged and made without the selected character.
  const isCharacterAwaited = list.phase !== 'loaded' && characters.slots?.length === 0;
  const config = ref.read(abTestConfigProvider);

  const request: GenerationRequest = (press) =>
    isTwoShot
      ? prepareTwoShot(context, ref, press, settings)
      : prepareT2i(context, ref, press, settings);
  return (
    <GenerateBottomWidget showHoldingDiamonds={!isKeyboardOpen}>
      <GenerateButtonV2
        place="t2i"
        price={calculateT2iPrice(config, settings, model.supportsCustomSize)}
        aiModelId={model.id}
        onGenerate={request}
        showPrice={isEnough}
        customLabel={isEnough ? undefined : l10n.selectTwoCharacters}
        disabled={
          isCharacterAwaited ||
          shouldDisableGenerateButton({
            characters: list.characters,
            isCharacterEnough: isEnough,
            selectedCharacters: characters.selected,
            twoShotWithOtherCharacter:
              othersCharacters(characters.slots, list.characters).length > 0,
          })
        }
        imageSize={settings.imageSize}
        rawPrompt={settings.prompts.whole}
        negativePrompt={settings.negativePrompt}
        steps={settings.steps}
        scale={settings.scale}
        beautyScope={Math.trunc(settings.beautyScope)}
      />
    </GenerateBottomWidget>
  );
}
