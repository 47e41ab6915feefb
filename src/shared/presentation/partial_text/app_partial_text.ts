/** A part of a text that people wrote. `text` has no "#" or "@". */
export interface AppPartialText {
  readonly kind: 'plain' | 'hashtag' | 'mention';
  readonly text: string;
}

export type AppPartialTextGroup = readonly AppPartialText[];

const tags = /(?<=\s|^)(?:#\S+|@\w+)/g;

export const AppPartialTextGroup = {
  /** Splits a text into its parts. Joined in order, they are the same text again. */
  from(text: string): AppPartialTextGroup {
    const parts: AppPartialText[] = [];
    let end = 0;
    const add = (kind: AppPartialText['kind'], from: number, to: number) => {
      if (from < to) parts.push({ kind, text: text.slice(from, to) });
    };
    for (const { 0: tag, index } of text.matchAll(tags)) {
      const tagEnd = index + tag.length;
      if (tag.includes('#', 1)) {
        // Two signs in one word make no tag. At the start of a part it joins the one that follows.
        if (end === index) continue;
        add('plain', end, tagEnd);
      } else {
        add('plain', end, index);
        add(tag.startsWith('#') ? 'hashtag' : 'mention', index + 1, tagEnd);
      }
      end = tagEnd;
    }
    add('plain', end, text.length);
    return parts;
  },
};

/** A part as it is written in the text, with its sign. */
export function writtenPart({ kind, text }: AppPartialText): string {
  return { plain: '', hashtag: '#', mention: '@' }[kind] + text;
}

/** The hashtags of a text in order, with duplicates. */
export function hashtagsList(text: string): readonly string[] {
  return AppPartialTextGroup.from(text)
    .filter(({ kind }) => kind === 'hashtag')
    .map((part) => part.text);
}
