import { randomJapaneseWords, randomWords } from './random_words';

interface Choice {
  readonly localeName: string;
  /** Whether the picture has no character. */
  readonly isNoCharacter: boolean;
}

/** A few random words for users without ideas: a scene, and a person unless there is none. */
export function generateRandomPrompt({ localeName, isNoCharacter }: Choice): string {
  const words = localeName === 'ja' ? randomJapaneseWords : randomWords;
  if (isNoCharacter) {
    const scene = [draw(words.background)];
    if (randomIndex(5) === 0) scene.push('no human');
    return shuffle(scene).join(', ');
  }
  const { expression, fashion, pose, background, angle } = words;
  return shuffle([expression, fashion, pose, background, angle].map(draw)).join(', ');
}

function randomIndex(length: number): number {
  return Math.floor(Math.random() * length);
}

function draw(entries: readonly string[]): string {
  return entries[randomIndex(entries.length)] ?? '';
}

function shuffle(entries: readonly string[]): readonly string[] {
  const rest = [...entries];
  return entries.flatMap(() => rest.splice(randomIndex(rest.length), 1));
}
