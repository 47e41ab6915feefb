import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';

export interface TextCard {
  readonly type: 'text';
  readonly id: number;
  readonly question: string;
}

/** The options of a radio card have a name, those of a picture card the address of a picture. */
export type ThemeOption = { readonly name?: string; readonly s3?: string };

export interface ChoiceCard {
  readonly type: 'radio' | 'picture';
  readonly id: number;
  readonly question: string;
  readonly options: readonly ThemeOption[];
}

export type ThemeCard = TextCard | ChoiceCard;

/** The typed text, or the index of the selected option. */
export type ThemeAnswer = string | number;

/** By card id. Cards without an entry have their initial answer. */
export type ThemeAnswers = ReadonlyMap<number, ThemeAnswer>;

export function answerTo(card: ThemeCard, answers: ThemeAnswers): ThemeAnswer {
  return answers.get(card.id) ?? (card.type === 'text' ? '' : 0);
}

/** The cards with their own page. */
export function shownCards(cards: readonly ThemeCard[]): readonly ThemeCard[] {
  return cards.filter((card) => !isCompanion(card));
}

/** The text card for a card's "Other" option. */
export function companionOf(
  { id }: ChoiceCard,
  cards: readonly ThemeCard[],
): ThemeCard | undefined {
  return cards.find((card) => card.id === id + 1 && isCompanion(card));
}

/** The service marks such a card only by this word. */
function isCompanion({ type, question }: ThemeCard): boolean {
  return type === 'text' && question.includes('Other');
}

/** The answers of an earlier picture, for the questions that the theme still has. */
export function restoredAnswers(
  cards: readonly ThemeCard[],
  earlier: readonly ThemeInputData[],
): ThemeAnswers {
  const answers = new Map<number, ThemeAnswer>();
  for (const { id, type, answerInput } of earlier) {
    const card = cards.find((candidate) => candidate.id === id && candidate.type === type);
    if (card && canAnswer(card, answerInput)) answers.set(id, answerInput);
  }
  return answers;
}

function canAnswer(card: ThemeCard, answer: unknown): answer is ThemeAnswer {
  if (card.type === 'text') return typeof answer === 'string';
  return typeof answer === 'number' && card.options[answer] !== undefined;
}

/** All cards with their answers, as stored with a picture. */
export function answeredQuestions(
  cards: readonly ThemeCard[],
  answers: ThemeAnswers,
): readonly ThemeInputData[] {
  return cards.map((card) => {
    const { id, type, question } = card;
    const answerInput = answerTo(card, answers);
    const answerDescription = card.type === 'text' ? undefined : card.options[Number(answerInput)];
    return { id, type, question, answerInput, answerDescription };
  });
}
