import type { CharacterPromptSelection } from './character_prompt_selection';

/** In a file of its own, because the client's start needs it without the rules. */
export const emptySelection: CharacterPromptSelection = {
  selections: new Map(),
  selectedSubCategories: new Map(),
  selectedSubSubCategories: new Map(),
};
