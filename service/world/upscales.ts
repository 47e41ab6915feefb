import type { Generation } from './generations';
import { pictures } from './pictures';
import { settings } from './settings';
import type { World } from './world';

/** Has the larger files made. Until its owner has chosen, a picture has both. */
export function startUpscale(world: World, generation: Generation): void {
  const milliseconds = settings(world).upscaleSeconds * 1000;
  generation.upscaleStatus = 'running';
  world.clock.after(milliseconds, () => {
    pictures(world).upscale(generation.pictureId, generation.drawing);
    generation.upscaleStatus = 'ready';
  });
}

/** A dropped upscale leaves no files: clients would take them for the next one. */
export function chooseUpscale(world: World, generation: Generation, isTaken: boolean): void {
  generation.upscaleStatus = isTaken ? 'replaced' : 'none';
  if (!isTaken) pictures(world).removeUpscale(generation.pictureId);
}
