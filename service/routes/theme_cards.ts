import { fieldRefusal } from '../answers';
import { type Call, isRecord } from '../http';
import type { Card } from '../seed/theme_cards';
import type { Theme } from '../seed/themes';

/** A typed text, or the index of the chosen option. */
export type Answer = string | number;

/** A theme's cards, as clients receive them. */
export function describeCards(call: Call, theme: Theme) {
  return theme.cards.map((card, index) => ({
    id: cardId(theme, index),
    type: card.type,
    question: card.question,
    option:
      card.type === 'text'
        ? undefined
        : card.options.map(({ name, words }) =>
            card.type === 'radio' ? { name } : { s3: drawnSquare(call, words) },
          ),
  }));
}

export function describeAnswers(call: Call, theme: Theme, answers: readonly Answer[]) {
  const data = describeCards(call, theme).map(({ option, ...card }, index) => ({
    ...card,
    answer_input: answers[index],
    answer_description: option?.[Number(answers[index])] ?? null,
  }));
  return { data };
}

export function drawnSquare(call: Call, words: string): string {
  return call.fileUrl(`/drawn/256x256/${encodeURIComponent(words)}.webp`);
}

/** One answer per card, from a field like {"11": {"answer": [2]}, "12": {"answer": ["cat"]}}. */
export function readAnswers({ form }: Call, field: string, theme: Theme): readonly Answer[] {
  const sent = parse(field, form.text(field));
  return theme.cards.map((card, index) => {
    const id = cardId(theme, index);
    const entry = isRecord(sent) ? sent[id] : undefined;
    const [answer] = isRecord(entry) && Array.isArray(entry.answer) ? entry.answer : [];
    if (fits(card, answer)) return answer;
    throw fieldRefusal(field, `Question ${id} has no valid answer.`);
  });
}

/** The words that the answers add to the prompt. */
export function wordsOfAnswers({ cards }: Theme, answers: readonly Answer[]): readonly string[] {
  return cards.map((card, index) =>
    card.type === 'text'
      ? String(answers[index])
      : (card.options[Number(answers[index])]?.words ?? ''),
  );
}

/** Consecutive ids: clients expect them of a card and the one that belongs to it. */
function cardId(theme: Theme, index: number): number {
  return Number(theme.id) * 10 + index + 1;
}

function fits(card: Card, answer: unknown): answer is Answer {
  if (card.type === 'text') return typeof answer === 'string';
  return typeof answer === 'number' && card.options[answer] !== undefined;
}

function parse(field: string, text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw fieldRefusal(field, 'Value must be valid JSON.');
  }
}
