import { privacy } from './privacy';
import { users } from './users';
import type { World } from './world';

/** A mention is valid if the person exists and lets the writer mention them. */
export function mentionsIn(world: World, writerId: number, text: string) {
  const names = new Set(text.match(/(?<=(?:^|\s)@)\w+/g));
  return [...names].map((username) => {
    const mentioned = users(world).withName(username);
    return {
      username,
      valid: mentioned !== undefined && privacy(world).allows(mentioned.id, 'mentions', writerId),
    };
  });
}
