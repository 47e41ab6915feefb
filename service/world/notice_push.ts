import { cloud } from './cloud';
import type { Occasion, Parties } from './notice';
import { users } from './users';
import type { World } from './world';

/** A request to follow is pushed like a notice, but stands in a list of its own. */
type Pushed = Occasion | { readonly kind: 'followRequest' };

const SENTENCES: Readonly<Record<Pushed['kind'], string>> = {
  follow: 'started following you.',
  followRequest: 'asks to follow you.',
  inviteeJoined: 'has joined by your invitation.',
  inviteePosted: 'has cleared the invite conditions.',
  like: 'liked your pics.',
  comment: 'commented on your pics.',
  captionMention: 'mentioned you.',
  commentMention: 'mentioned you in a comment.',
  collection: 'has invited you as a curator of the collection.',
  rankIn: 'Your illustration has entered the ranking.',
  warning: 'Your account may be suspended.',
  refund: 'Your illustration was not completed. We have refunded it.',
  characterDesigned: 'Your character has been created!',
  characterFromPicture: 'Your character has been created!',
  characterFailed: 'Character creation failed.',
};

export function pushNotice(world: World, { to, by }: Parties, occasion: Pushed): void {
  const username = by === undefined ? undefined : users(world).get(by)?.username;
  const sentence = SENTENCES[occasion.kind];
  const body = username === undefined ? sentence : `@${username} ${sentence}`;
  const data = { type: 'add-notification-to-user', ...placeOf(occasion, username) };
  cloud(world).push({ data, notification: { title: 'Velmora', body } }, to);
}

/** Where a tap on the message leads. One that names no place opens the list of notifications. */
function placeOf(occasion: Pushed, username: string | undefined): Record<string, string> {
  if ('post' in occasion) return { post_id: occasion.post.pictureId };
  if (occasion.kind === 'collection') return { collection_id: occasion.collectionId };
  return username === undefined || occasion.kind === 'followRequest' ? {} : { user_id: username };
}
