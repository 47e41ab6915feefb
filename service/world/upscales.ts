import type { Generation } from './generations';
import { pictures } from './pictures';
import { settings } from './settings';
import type { World } from './world';

/** Creates the larger files. The picture has both versions until its owner has chosen. */
export function startUpscale(world: World, generation: Generation): void {
  const milliseconds = settings(world).upscaleSeconds * 1000;
  generation.upscaleStatus = 'running';
  world.clock.after(milliseconds, () => {
    pictures(world).upscale(generation.pictureId, generation.drawing);
    generation.upscaleStatus = 'ready';
  });
}

/** A discarded upscale must leave no files, or clients would take them for the next one. */
export function chooseUpscale(world: World, generation: Generation, isTaken: boolean): void {
  generation.upscaleStatus = isTaken ? 'replaced' : 'none';
  if (!isTaken) pictures(world).removeUpscale(generation.pictureId);
}
