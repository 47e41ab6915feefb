/*
 * Lays out the six pages of settings above the generate bar and connects them to one input
 * provider. Edits go to its notifier, and the pages and the bar read the result back from the
 * provider. The chosen model isn't part of that input: it comes from `useSelectedModel` and is
 * handed to the bar separately.
 */
import { CharacterSelector } from '@/features/character_select/presentation/character_selector';
import { useTellWhoIsChosen } from '@/features/character_select/presentation/use_tell_who_is_chosen';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { AiModelSelector } from '@/features/gen_common/ai_model/presentation/ai_model_selector';
import { useSelectedModel } from '@/features/gen_common/ai_model/presentation/use_selected_model';
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { NegativePromptTab } from '@/features/gen_common/prompt/presentation/negative_prompt_tab';
import { PositivePromptTextFormField } from '@/features/gen_common/prompt/presentation/positive_prompt_text_form_field';
import { useBuildContext } from '@/router';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef, useWatch } from '@/state/react';
import type { I2iInputProvider } from '../state/i2i_input_notifier';
import { I2iTabBaseImage } from './base_image/i2i_tab_base_image';
import { showPictureSourceSheet } from './base_image/show_picture_source_sheet';
import { I2iGenerateBar } from './i2i_generate_bar';
import { I2iTypeSelector } from './type/i2i_type_selector';

/**
 * Zero-based position of the page with `I2iTabBaseImage`, the third child of `AppTabPages`. It
 * must change together with the order of the pages and of the labels in `I2iGenerateScreen`.
 */
const baseImageTab = 2;

interface Props {
  readonly input: I2iInputProvider;
  readonly models: readonly AiModel[];
  readonly tabs: AppTabs;
}

/** The pages of settings, and the button that sends them. */
export function I2iSettings({ input, models, tabs }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // The screen is only rendered with at least one model.
  const model = useSelectedModel(models)!;
  // Selects just the id, which is undefined while no character is chosen.
  useTellWhoIsChosen(useWatch(input, ({ character }) => character?.characterId));

  // Moves to the page of the base picture first, so the user is already there when the sheet
  // closes and the picture appears.
  const askForPicture = () => {
    tabs.select(baseImageTab);
    showPictureSourceSheet(context, ref, input);
  };
  return (
    <>
      <AppTabPages tabs={tabs}>
        <SettingsCard>
          <CharacterTab input={input} models={models} />
        </SettingsCard>
        <SettingsCard>
          <I2iTypeSelector input={input} />
        </SettingsCard>
        <SettingsCard>
          <I2iTabBaseImage input={input} />
        </SettingsCard>
        <SettingsCard hasRoomBelow>
          <PromptTab input={input} />
        </SettingsCard>
        <SettingsCard>
          <AiModelSelector models={models} />
        </SettingsCard>
        <SettingsCard>
          <NegativePromptTab input={input} />
        </SettingsCard>
      </AppTabPages>
      <I2iGenerateBar input={input} model={model} onPictureWanted={askForPicture} />
    </>
  );
}

/**
 * The selector works with a list, while the settings hold at most one character. One character
 * becomes a list of one, and none stays undefined. Turning the use of a character off clears it,
 * and turning it on takes the `firstOwn` that the selector passes along.
 */
function CharacterTab({ input, models }: Pick<Props, 'input' | 'models'>) {
  const notifier = useProviderRef().notifier(input);
  const character = useWatch(input, (value) => value.character);
  return (
    <CharacterSelector
      models={models}
      selectedCharacters={character && [character]}
      showsUseCharacter
      onCharacterTapped={(tapped) => notifier.updateCharacter(tapped)}
      onUseCharacterChanged={(isUsed, firstOwn) =>
        notifier.updateCharacter(isUsed ? firstOwn : undefined)
      }
    />
  );
}

/**
 * The prompt changes in two ways. Typing replaces the whole text, while a description is joined to
 * the prompt that the notifier holds at that moment, so it doesn't overwrite what was typed
 * before.
 */
function PromptTab({ input }: Pick<Props, 'input'>) {
  const notifier = useProviderRef().notifier(input);
  const prompt = useWatch(input, (value) => value.prompt);
  return (
    <PositivePromptTextFormField
      whole={{ text: prompt, onChanged: (text) => notifier.updatePrompt(text) }}
      onDescribed={(description) => notifier.addToPrompt(description)}
    />
  );
}
