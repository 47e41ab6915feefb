import { blocks } from './blocks';
import { type User, users } from './users';
import type { World } from './world';

/** A mention counts when the person exists and no block stands between them and `user`. */
export function mentionsIn(world: World, user: User, text: string) {
  const names = new Set(text.match(/(?<=(?:^|\s)@)\w+/g));
  return [...names].map((username) => {
    const mentioned = users(world).withName(username);
    return {
      username,
      valid: mentioned !== undefined && !blocks(world).between(user.id, mentioned.id),
    };
  });
}
