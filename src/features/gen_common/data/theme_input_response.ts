import {
  type JsonMap,
  jsonMap,
  listAt,
  numberAt,
  optionalListAt,
  optionalMapAt,
  textAt,
} from '@/shared/model/json';
import type { ThemeInputData } from '../domain/theme_input_data';

export function readThemeInputDataList(json: JsonMap): readonly ThemeInputData[] {
  return listAt(json, 'data', (entry) => {
    const card = jsonMap(entry);
    return {
      id: Math.trunc(numberAt(card, 'id')),
      type: textAt(card, 'type'),
      question: textAt(card, 'question'),
      answerInput: card.answer_input,
      answerDescription: optionalMapAt(card, 'answer_description'),
    };
  });
}

/** Pairs the cards of a theme with their answers, which have the same order. */
export function answeredQuestions(
  theme: JsonMap,
  answers: readonly unknown[],
): readonly ThemeInputData[] {
  const cards = answers.length === 0 ? [] : listAt(theme, 'data', jsonMap);
  return answers.map((answerInput, index) => {
    const card = jsonMap(cards[index]);
    const type = textAt(card, 'type');
    const options = type === 'text' ? undefined : optionalListAt(card, 'option', jsonMap);
    return {
      id: Math.trunc(numberAt(card, 'id')),
      type,
      question: textAt(card, 'question'),
      answerInput,
      answerDescription: options?.[Number(answerInput)],
    };
  });
}
