/*
 * Reads the answered questions of a theme from the list under `data`, handing `answer_input` on
 * unconverted because it can be a text or an index.
 */
import {
  type JsonMap,
  jsonMap,
  listAt,
  numberAt,
  optionalMapAt,
  textAt,
} from '@/shared/model/json';
import type { ThemeInputData } from '../domain/theme_input_data';

export function readThemeInputDataList(json: JsonMap): readonly ThemeInputData[] {
  return listAt(json, 'data', (entry) => {
    const card = jsonMap(entry);
    // Ids are cut to whole numbers: 4.7 becomes 4.
    return {
      id: Math.trunc(numberAt(card, 'id')),
      type: textAt(card, 'type'),
      question: textAt(card, 'question'),
      answerInput: card.answer_input,
      answerDescription: optionalMapAt(card, 'answer_description'),
    };
  });
}
