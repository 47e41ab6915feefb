/*
 * Holds the user's choices for one theme, spreads them over tabbed pages and turns them into a
 * request when the generate button is pressed. Answers, character and beauty scope are state of
 * this component; the pages get the current values and report changes back. Defaults and limits
 * are worked out on each render and not written into the state. The tutorial drives the same pages
 * through their choose functions, addressing them by their place in the list.
 */
import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { withinLimits } from '@/features/gen_common/ai_model/domain/limits';
import { AiModelSelector } from '@/features/gen_common/ai_model/presentation/ai_model_selector';
import { BeautyScopeSelector } from '@/features/gen_common/ai_model/presentation/beauty_scope_selector';
import { useSelectedModel } from '@/features/gen_common/ai_model/presentation/use_selected_model';
import { frontendValues } from '@/features/gen_common/domain/beauty_scope';
import type { GenerationRequest } from '@/features/gen_common/domain/generation_request';
import type { SelectedCharacterInfo } from '@/features/gen_common/domain/selected_character_info';
import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
import { GenerateBottomWidget } from '@/features/gen_common/presentation/generate_bottom_widget';
import { GenerateButtonV2 } from '@/features/gen_common/presentation/generate_button_v2';
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { useBuildContext, useForm } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useL10n } from '@/shared/l10n/use_l10n';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useProviderRef, useWatch } from '@/state/react';
import {
  answeredQuestions,
  restoredAnswers,
  shownCards,
  type ThemeAnswer,
} from '../../domain/theme_cards';
import { firstChoice } from '../../domain/theme_character';
import { fallbackModel, type ThemeForm } from '../../domain/theme_form';
import type { TutorialSchedule } from '../tutorial/use_tutorial_schedule';
import { type TutorialStep, useTutorialSteps } from '../tutorial/use_tutorial_steps';
import { prepareThemePicture } from './prepare_theme_picture';
import { ThemeCardPage } from './theme_card_page';
import { ThemeGeneratePageCharacter } from './theme_generate_page_character';

interface Props {
  readonly form: ThemeForm;
  readonly category: string;
  readonly initialAnswer: readonly ThemeInputData[];
  readonly schedule: TutorialSchedule;
}

interface Page {
  readonly label: string;
  /** Receives the tutorial's step while that is on this page. */
  readonly render: (step: TutorialStep | undefined) => ReactNode;
  /** Selects an option for the tutorial. */
  readonly choose?: (optionIndex: number) => void;
}

/**
 * Stands for an untouched beauty scope, both as the first state and as the start value given to
 * useForm, so the two have to stay equal.
 */
const firstBeautyScope = 100;

/** The pages of a theme with their answers, and the button that sends them. */
export function ThemeSettings({ form, category, initialAnswer, schedule }: Props) {
  const { themeId, cards, models } = form;
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  const isKeyboardOpen = useKeyboardIsOpen();
  const generateButton = useRef<HTMLDivElement>(null);
  const { characters } = useWatch(charactersProvider);
  const model = useSelectedModel(models) ?? fallbackModel;
  // The initialiser runs on the first render only. A later change of cards or initialAnswer does
  // not replace what the user has entered.
  const [answers, setAnswers] = useState(() => restoredAnswers(cards, initialAnswer));
  // Undefined until the user or the tutorial chooses, and firstChoice decides for as long as it
  // is.
  const [chosenCharacter, setCharacter] = useState<SelectedCharacterInfo>();
  const [chosenScope, setScope] = useState(firstBeautyScope);
  // Runs after each change of tab, so that the keyboard does not stay open for a field on a page
  // the user has left.
  useEffect(leaveTextField, [tabs.index]);

  const character = chosenCharacter ?? firstChoice(characters, category);
  // The limited value is derived and chosenScope stays as it was. If one model's limits turn 100
  // into 60, going back to a model that allows 100 brings 100 back.
  const beautyScope = withinLimits(chosenScope, frontendValues(model.beautyScopeLimits));
  // The new map is built from the latest state, so two answers given before the next render are
  // both kept. It has to be a new Map because React skips an update that returns the same object.
  const onAnswer = (id: number, answer: ThemeAnswer) =>
    setAnswers((given) => new Map(given).set(id, answer));

  const characterPage: Page = {
    label: l10n.character,
    render: (step) => (
      <ThemeGeneratePageCharacter
        selected={character}
        onSelected={setCharacter}
        {...{ characters, category, step }}
      />
    ),
    // Cutting the list makes the wanted character the first one: for index 2, slice(2) starts with
    // the third character, and firstChoice picks from there.
    choose: (index) => setCharacter(firstChoice(characters.slice(index), category)),
  };
  // Only a text card in last place gets the short label for other wishes. Of three shown cards, a
  // text card at index 2 has it, while one at index 0 is labelled with its question.
  const cardPages = shownCards(cards).map(
    (card, index, all): Page => ({
      label:
        card.type === 'text' && index === all.length - 1
          ? l10n.others
          : l10nText({ l10n }, card.question),
      render: (step) => <ThemeCardPage {...{ card, cards, answers, onAnswer, step }} />,
      // Stores the option's index just as a tap on it does, so the tutorial's choice becomes a
      // normal answer.
      choose: (option) => onAnswer(card.id, option),
    }),
  );
  const modelPage: Page = {
    label: l10n.model,
    render: () => (
      <SettingsCard>
        <AiModelSelector models={models} />
      </SettingsCard>
    ),
  };
  const scopePage: Page = {
    label: ref.read(abTestConfigProvider).beautyScopeName(context),
    render: () => (
      <SettingsCard>
        <BeautyScopeSelector
          {...{ model, beautyScope }}
          onChanged={setScope}
          isUsersChoice={!form.fixesBeautyScope}
        />
      </SettingsCard>
    ),
  };
  // The order here is what the tutorial's cardIndex refers to. With a character page and two
  // cards, the pages are character 0, cards 1 and 2, model 3 and, if present, beauty scope 4;
  // without the character page the cards begin at 0. The beauty scope page depends on whether some
  // model supports it, not on the selected one, so changing the model does not add or remove a
  // tab.
  const pages = [
    ...(form.asksForCharacter ? [characterPage] : []),
    ...cardPages,
    modelPage,
    ...(models.some(({ supportsBeautyScope }) => supportsBeautyScope) ? [scopePage] : []),
  ];
  const step = useTutorialSteps(schedule, {
    tabs,
    pageCount: pages.length,
    generateButton,
    // A step without an option chooses the first one. An index beyond the pages, or a page without
    // choose, does nothing.
    choose: ({ cardIndex, optionIndex = 0 }) => pages[cardIndex]?.choose?.(optionIndex),
  });

  const answered = answeredQuestions(cards, answers);
  // The second list describes an untouched form: no answers, the default character and the first
  // beauty scope. The scope is passed as chosen and not as limited, because a change of model
  // alone can move the limited value.
  useForm(
    [answered, character, chosenScope],
    [answeredQuestions(cards, new Map()), firstChoice(characters, category), firstBeautyScope],
  );
  // The tutorial is finished before the preparation begins, so it is over even if the user stops
  // the request at a sensitive word.
  const request: GenerationRequest = (press) => {
    schedule.finish();
    return prepareThemePicture(context, ref, press, {
      themeId,
      answered,
      character,
      beautyScope,
    });
  };
  // While a step is active, the tab bar is inert and swiping is off, so the user cannot move away
  // from the page being explained. Only the page at the step's cardIndex receives the step.
  return (
    <>
      <div inert={step !== undefined}>
        <AppTabBar tabs={tabs} label={l10n.theme} isScrollable>
          {pages.map(({ label }) => label)}
        </AppTabBar>
      </div>
      <AppTabPages tabs={tabs} canSwipe={step === undefined}>
        {pages.map(({ render }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a theme's pages never change their order
          <Fragment key={index}>{render(step?.cardIndex === index ? step : undefined)}</Fragment>
        ))}
      </AppTabPages>
      <GenerateBottomWidget showHoldingDiamonds={!isKeyboardOpen}>
        <GenerateButtonV2
          ref={generateButton}
          place="theme"
          price={form.price}
          aiModelId={model.id}
          onGenerate={request}
          themeId={themeId}
          themeName={form.themeName}
          themeInputDataList={answered}
        />
      </GenerateBottomWidget>
    </>
  );
}
