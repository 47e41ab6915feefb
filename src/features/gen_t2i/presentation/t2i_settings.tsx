import { useLayoutEffect, useMemo, useState } from 'react';
import type { Character } from '@/features/character/domain/character';
import { charactersProvider } from '@/features/character/state/characters';
import { useTellWhoIsChosen } from '@/features/character_select/presentation/use_tell_who_is_chosen';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { AiModelSelector } from '@/features/gen_common/ai_model/presentation/ai_model_selector';
import { BeautyScopeSelector } from '@/features/gen_common/ai_model/presentation/beauty_scope_selector';
import { useSelectedModel } from '@/features/gen_common/ai_model/presentation/use_selected_model';
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { NegativePromptTab } from '@/features/gen_common/prompt/presentation/negative_prompt_tab';
import { PositivePromptTextFormField } from '@/features/gen_common/prompt/presentation/positive_prompt_text_form_field';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef, useWatch } from '@/state/react';
import type { T2iInitialInput } from '../domain/t2i_input';
import { type T2iInputProvider, t2iInputProvider } from '../state/t2i_input_notifier';
import { T2iTabSizeSetting } from './size/t2i_tab_size_setting';
import { StyleTransferSourceUploader } from './style/style_transfer_source_uploader';
import { T2iGenerateBar } from './t2i_generate_bar';
import { T2iTabCharacter } from './t2i_tab_character';
import { T2iTabOtherSetting } from './t2i_tab_other_setting';
import { useKeptPrompt } from './use_kept_prompt';

interface Props {
  readonly initial: T2iInitialInput;
  readonly models: readonly AiModel[];
  readonly tabs: AppTabs;
}

/** The pages of settings, and the button that sends them. */
export function T2iSettings({ initial, models, tabs }: Props) {
  const ref = useProviderRef();
  const [input] = useState(() => t2iInputProvider(initial));
  useKeptPrompt(input, initial.initialText !== undefined);
  const isTwoShot = useWatch(input, (value) => value.isTwoShot);
  const offered = useMemo(() => {
    const drawTwo = models.filter((model) => model.supportsMultiCharacter);
    return isTwoShot && drawTwo.length > 0 ? drawTwo : models;
  }, [models, isTwoShot]);
  // The screen is only rendered with at least one model.
  const model = useSelectedModel(offered)!;
  useLayoutEffect(() => ref.notifier(input).followModel(model), [ref, input, model]);
  useTellWhoIsChosen(useWatch(input, ({ characters }) => characters.selected[0]?.characterId));

  const tab = { input, model };
  return (
    <>
      <AppTabPages tabs={tabs}>
        <SettingsCard>
          <T2iTabCharacter input={input} models={models} />
        </SettingsCard>
        <SettingsCard hasRoomBelow>
          <PromptTab {...tab} />
        </SettingsCard>
        <SettingsCard>
          <SizeTab {...tab} />
        </SettingsCard>
        <SettingsCard>
          <AiModelSelector models={offered} />
        </SettingsCard>
        <SettingsCard>
          <BeautyScopeTab {...tab} />
        </SettingsCard>
        <SettingsCard>
          <StyleTransferSourceUploader {...tab} />
        </SettingsCard>
        <SettingsCard>
          <NegativePromptTab input={input} />
        </SettingsCard>
        <SettingsCard>
          <T2iTabOtherSetting {...tab} />
        </SettingsCard>
      </AppTabPages>
      <T2iGenerateBar {...tab} />
    </>
  );
}

interface TabProps {
  readonly input: T2iInputProvider;
  readonly model: AiModel;
}

function PromptTab({ input }: TabProps) {
  const notifier = useProviderRef().notifier(input);
  const prompts = useWatch(input, (value) => value.prompts);
  const isTwoShot = useWatch(input, (value) => value.isTwoShot);
  const { leftCharacter, rightCharacter } = useWatch(input, (value) => value.characters);
  const own = useWatch(charactersProvider, (list) => list.characters);
  // The character's icon may have been finished since it was selected.
  const latest = (chosen: Character | undefined) =>
    own.find(({ characterId }) => characterId === chosen?.characterId) ?? chosen;
  const edited = (place: keyof typeof prompts) => ({
    text: prompts[place],
    onChanged: (text: string) => notifier.updatePrompts({ [place]: text }),
  });
  return (
    <PositivePromptTextFormField
      whole={edited('whole')}
      onDescribed={(description) => notifier.addToPrompt(description)}
      left={edited('left')}
      right={edited('right')}
      isTwoShot={isTwoShot}
      onSwap={() => notifier.swapPromptAndCharacters()}
      leftCharacter={latest(leftCharacter)}
      rightCharacter={latest(rightCharacter)}
    />
  );
}

function SizeTab({ input, model: { supportsCustomSize } }: TabProps) {
  const notifier = useProviderRef().notifier(input);
  const imageSize = useWatch(input, (value) => value.imageSize);
  return (
    <T2iTabSizeSetting
      // With another kind of sizes, the selection starts with the presets again.
      key={`${supportsCustomSize}`}
      imageSize={imageSize}
      onChanged={(size) => notifier.updateImageSize(size)}
      supportsCustomSize={supportsCustomSize}
    />
  );
}

function BeautyScopeTab({ input, model }: TabProps) {
  const notifier = useProviderRef().notifier(input);
  const beautyScope = useWatch(input, (value) => value.beautyScope);
  return (
    <BeautyScopeSelector
      model={model}
      beautyScope={beautyScope}
      onChanged={(value) => notifier.updateBeautyScope(value)}
      isUsersChoice
    />
  );
}
