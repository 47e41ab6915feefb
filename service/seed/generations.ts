/*
 * Provides a short history of generated pictures for one person, built from shared settings so
 * that each entry states only its age and its prompt.
 */
import type { Order } from '../world/generations';

interface SeededGeneration extends Order {
  readonly username: string;
  readonly hoursAgo: number;
}

/**
 * `rawPrompt` falls back to the same text, and differs only for the two Japanese prompts. Other
 * settings are overridden by spreading the result first, as the castle does to become 1216 × 832.
 */
const fromText = (hoursAgo: number, prompt: string, rawPrompt = prompt): SeededGeneration => ({
  username: 'hana_draws',
  hoursAgo,
  method: 't2i',
  model: 3,
  prompt,
  rawPrompt,
  rawNegativePrompt: 'text, blurry',
  scales: 7,
  steps: 28,
  beautyScope: 0,
  width: 832,
  height: 1216,
});

/** Pictures that were made in the hours before the start of the world, oldest first. */
export const seededGenerations: readonly SeededGeneration[] = [
  fromText(20, 'girl, long pink hair, white dress, flower field, morning'),
  fromText(9, 'boy, blue hair, hoodie, night city, neon'),
  { ...fromText(5, 'castle, mountains, sunset, clouds'), width: 1216, height: 832 },
  fromText(2, 'girl, sea, summer, hat, smile', '女の子、海、夏、帽子、笑顔'),
  fromText(1, 'girl, kimono, fireworks, night', '女の子, 着物, 花火, 夜'),
];
