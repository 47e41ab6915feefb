/** An example of how a character speaks. */
export interface Dialogue {
  /** What was said to the character, in the language that its owner used the client in. */
  readonly situation?: string | undefined;
  readonly line: string;
}

const afterSituation = '*';
const betweenDialogues = '$';

export function readDialogue(item: string): Dialogue {
  const [situation, line] = item.split(afterSituation);
  return line === undefined ? { line: item } : { situation, line };
}

/** The items to save. A situation without a line is dropped. */
export function writeDialogues(dialogues: readonly Dialogue[]): readonly string[] {
  return dialogues
    .filter(({ line }) => line !== '')
    .map(({ situation, line }) =>
      situation === undefined ? line : situation + afterSituation + line,
    );
}

/** The service answers with a list of items, and takes them as one text. */
export function joinDialogues(items: readonly string[]): string {
  return items.join(betweenDialogues);
}

/** The separator can't be escaped, so a line must not contain it. */
export function holdsSeparator(line: string): boolean {
  return line.includes(afterSituation) || line.includes(betweenDialogues);
}

export function convertToBulletedListInCharacterDetail(items: readonly string[]): string {
  return items.map((item) => `・${readDialogue(item).line}`).join('\n');
}
