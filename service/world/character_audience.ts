import type { Character } from './characters';
import { follows } from './follows';
import { privacy } from './privacy';
import type { World } from './world';

/** Whether somebody may see a character and chat with it. Without a persona, only its owner may. */
export function maySeeCharacter(world: World, viewerId: number, character: Character): boolean {
  const { ownerId, persona } = character;
  if (viewerId === ownerId) return true;
  if (!privacy(world).maySee(viewerId, ownerId)) return false;
  switch (persona?.scope) {
    case 'PUBLIC':
      return true;
    case 'FOLLOWER_ONLY':
      return follows(world).has(viewerId, ownerId);
    case 'FOLLOWEE_ONLY':
      return follows(world).has(ownerId, viewerId);
    default:
      return false;
  }
}
