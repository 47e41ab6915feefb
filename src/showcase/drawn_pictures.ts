/*
 * Makes up picture entries from an index alone, so the same index gives the same entry every time.
 */
import type { Identifiable } from '@/shared/model/paged_async_value';

export interface DrawnPicture extends Identifiable {
  readonly title: string;
  readonly address: string;
}

const scenes = ['sunset sea', 'night city', 'green forest', 'snow mountain', 'pink cherry garden'];
const heights = [320, 512, 400, 256, 448, 360];

/** Pictures that the local service draws, of many heights. They repeat after a hundred. */
export function drawnPicture(index: number): DrawnPicture {
  // Index 103 has kind 3: its address equals that of index 3, while its id stays 103 and its title
  // ends in 104.
  const kind = index % 100;
  const scene = scenes[kind % scenes.length]!;
  const height = heights[(kind * 7) % heights.length]!;
  return {
    contentId: String(index),
    title: `${scene} ${index + 1}`,
    address: `/drawn/320x${height}/${encodeURIComponent(`${scene} ${kind}`)}.webp`,
  };
}
