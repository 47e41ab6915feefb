/*
 * Shows one question of a theme, either as a text field or as a set of options, and reports what
 * the user enters through onAnswer. No answer is kept here: the current one is looked up in the
 * answers map with answerTo, so the caller has to store what it is given for the page to change.
 * An answer is a string for a text card and the index of an option for a choice card. While the
 * tutorial is on this page, its step says which element to highlight.
 */
import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { CustomAutocomplete } from '@/features/gen_common/prompt/presentation/custom_autocomplete';
import { hapticSelection } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { ThemeTutorialBalloon } from '@/shared/presentation/tutorial/theme_tutorial_balloon';
import { l10nText, themeOptionl10nText } from '@/shared/utils/bilingual_text';
import {
  answerTo,
  type ChoiceCard,
  companionOf,
  type TextCard,
  type ThemeAnswer,
  type ThemeAnswers,
  type ThemeCard,
} from '../../domain/theme_cards';
import { AttributeTextItem } from '../attribute_text_item';
import type { TutorialStep } from '../tutorial/use_tutorial_steps';
import styles from './theme_pages.module.css';

interface Props<Card> {
  readonly card: Card;
  /** All cards of the theme, including the text card for this card's "Other" option. */
  readonly cards: readonly ThemeCard[];
  readonly answers: ThemeAnswers;
  readonly onAnswer: (cardId: number, answer: ThemeAnswer) => void;
  readonly step: TutorialStep | undefined;
}

/** One question of a theme. */
export function ThemeCardPage({ card, ...props }: Props<ThemeCard>) {
  // The card is taken out of the other props so that this check narrows its type for the page that
  // receives it.
  return card.type === 'text' ? (
    <TextPage card={card} {...props} />
  ) : (
    <ChoicePage card={card} {...props} />
  );
}

function TextPage({ card, answers, onAnswer, step }: Props<TextCard>) {
  const l10n = useL10n();
  const question = themeOptionl10nText({ l10n }, card.question);
  // During a tutorial step the field's own suggestions are off. The balloon with its next button
  // appears only while the step is about typing.
  return (
    <SettingsCard hasRoomBelow>
      <div className={styles.page}>
        <h2 className={styles.question}>{question}</h2>
        <div ref={step?.text === undefined ? undefined : step.target}>
          <CustomAutocomplete
            type="themeText"
            label={question}
            text={String(answerTo(card, answers))}
            onChanged={(text) => {
              // The answer is stored first and the step is told afterwards, on each change and not
              // only when typing ends.
              onAnswer(card.id, text);
              step?.onText(text);
            }}
            showOptions={step === undefined}
            autofocus={step?.isTyping}
            showCopy
            showClear
          />
        </div>
        {step?.isTyping && (
          <div className={styles.balloon}>
            <ThemeTutorialBalloon
              text={step.instruction}
              button={{ text: l10n.next, onPressed: step.onNext }}
            />
          </div>
        )}
      </div>
    </SettingsCard>
  );
}

function ChoicePage(props: Props<ChoiceCard>) {
  const { card, cards, answers, onAnswer } = props;
  const l10n = useL10n();
  // The text for "Other" belongs to a card of its own. It is stored under the companion's id, so
  // typing there leaves the option chosen on this card as it is.
  const companion = companionOf(card, cards);
  return (
    <SettingsCard hasRoomBelow={companion !== undefined}>
      <div className={styles.page}>
        <h2 className={styles.heading}>
          {l10n.labelSelectAttribute(l10nText({ l10n }, card.question))}
        </h2>
        <div className={card.type === 'radio' ? styles.rows : styles.tiles}>
          {card.options.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an option is known by its place
            <Option key={index} index={index} {...props} />
          ))}
        </div>
        {companion && (
          <>
            <h3 className={styles.label}>{l10n.others}</h3>
            <CustomAutocomplete
              type="themeText"
              label={l10n.others}
              hintText={l10n.inputTextIfOther}
              text={String(answerTo(companion, answers))}
              onChanged={(text) => onAnswer(companion.id, text)}
            />
          </>
        )}
      </div>
    </SettingsCard>
  );
}

function Option({
  index,
  card,
  answers,
  onAnswer,
  step,
}: Props<ChoiceCard> & { readonly index: number }) {
  const l10n = useL10n();
  const { name, s3 } = card.options[index]!;
  // An option without a name is labelled by its question and its place, counted from 1: index 2 of
  // a question "Hair" becomes "Hair 3".
  const label = name
    ? l10nText({ l10n }, name)
    : `${l10nText({ l10n }, card.question)} ${index + 1}`;
  // The comparison is strict, so index 0 is selected only when the answer is the number 0, not
  // when it is an empty text.
  const selected = answerTo(card, answers) === index;
  // Without a step, or with a step that names no option, optionIndex is undefined and equals no
  // index, so no option gets the ref.
  const target = index === step?.optionIndex ? step.target : undefined;
  const choose = () => onAnswer(card.id, index);
  if (card.type === 'picture') {
    return (
      <div ref={target} className={styles.square}>
        <GenerateAttributeImageItem
          image={s3}
          shape="square"
          size="100%"
          onTap={choose}
          {...{ label, selected }}
        />
      </div>
    );
  }
  // Only the text options go through this; a picture option calls choose directly. Leaving the
  // text field matters on a page that also has the field for "Other", which may still have the
  // focus.
  const tickAndChoose = () => {
    hapticSelection();
    choose();
    leaveTextField();
  };
  return <AttributeTextItem ref={target} text={label} selected={selected} onTap={tickAndChoose} />;
}
