import { type JsonMap, jsonMap, textAt } from '@/shared/model/json';
import type { CharacterPromptCategory } from '../domain/character_prompt_categories';
import type {
  CharacterPromptNameDict,
  CharacterPromptOption,
} from '../domain/character_prompt_option';
import { categoryNamed, readOption } from './catalogue';

/** The options from which a character was made; none if one of them is unreadable. */
export function readSavedOptions(prompts: readonly JsonMap[]): readonly CharacterPromptOption[] {
  try {
    return prompts.map((json) => readOption(json, knownCategory(textAt(json, 'category'))));
  } catch {
    return [];
  }
}

/** The labels of the options. If they are unreadable, options are shown by their names. */
export function readNameDict(text: string): CharacterPromptNameDict {
  try {
    return new Map(
      Object.entries(jsonMap(JSON.parse(text))).map(([name, labels]) => [
        knownCategory(name),
        new Map(Object.entries(jsonMap(labels)).map(([key, label]) => [key, String(label)])),
      ]),
    );
  } catch {
    return new Map();
  }
}

function knownCategory(name: string): CharacterPromptCategory {
  const category = categoryNamed(name);
  if (category === undefined) throw new TypeError(`${name} is no category`);
  return category;
}
