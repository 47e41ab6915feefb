import { randomJapaneseWords, randomWords } from './random_words';

interface Choice {
  readonly localeName: string;
  /** Whether the picture is to show nobody. */
  readonly isNoCharacter: boolean;
}

/** A few words for a user without ideas: a scene, and somebody in it when there is somebody. */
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
