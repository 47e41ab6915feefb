import { pushSentences } from '../seed/push_sentences';
import { cloud } from './cloud';
import type { Occasion, Parties } from './notice';
import { users } from './users';
import type { World } from './world';

/** A follow request sends a push message too, but is listed separately. */
type Pushed = Occasion | { readonly kind: 'followRequest' };

export function pushNotice(world: World, { to, by }: Parties, occasion: Pushed): void {
  const username = by === undefined ? undefined : users(world).get(by)?.username;
  const language = users(world).get(to)?.language;
  const sentence =
    pushSentences[occasion.kind][language === 'ja' || language === 'ru' ? language : 'en'];
  const body = username === undefined ? sentence : `@${username} ${sentence}`;
  const data = { type: 'add-notification-to-user', ...placeOf(occasion, username) };
  cloud(world).push({ data, notification: { title: 'Velmora', body } }, to);
}

/** What a tap on the message opens. By default that is the list of notifications. */
function placeOf(occasion: Pushed, username: string | undefined): Record<string, string> {
  if ('post' in occasion) return { post_id: occasion.post.pictureId };
  if (occasion.kind === 'collection') return { collection_id: occasion.collectionId };
  return username === undefined || occasion.kind === 'followRequest' ? {} : { user_id: username };
}
