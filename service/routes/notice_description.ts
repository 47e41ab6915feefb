/*
 * Turns stored notices into the entries that clients show. describeNotice builds the general list
 * and describeWriting the narrower one for comments and mentions; both take the person to show
 * from actorOf. The general entry starts with neutral values, and describeOccasion supplies the
 * fields that differ by kind. Collections, rankings and characters are looked up while describing,
 * so an entry shows their present state.
 */
import type { Call } from '../http';
import { characters, portraitPath } from '../world/characters';
import { collections } from '../world/collections';
import { comments } from '../world/comments';
import { follows } from '../world/follows';
import { leagueIdOf, rankingOf } from '../world/leagues';
import type { Notice } from '../world/notice';
import { requireUser } from '../world/sessions';
import { type User, users } from '../world/users';
import { latestPostsIn } from './collection_description';

/** An entry in the list of all notifications. */
export function describeNotice(call: Call, notice: Notice) {
  const actor = actorOf(call, notice);
  // Some kinds carry no post. Their entry then has an empty picture_id and a null s3.
  const post = 'post' in notice ? notice.post : undefined;
  // The order matters here: the occasion is spread last, so its fields replace the defaults. A
  // like turns favorite to true, and a collection puts its own s3 in place of the null.
  return {
    id: notice.id,
    time: new Date(notice.at).toISOString(),
    username: actor.username,
    name: actor.name,
    avatar: urlsOf(call, actor.icons),
    is_follow: follows(call.world).has(notice.to, actor.id),
    picture_id: post?.pictureId ?? '',
    s3: post ? urlsOf(call, post.files) : null,
    follow: false,
    invite: false,
    favorite: false,
    comment: false,
    restrict_until: '',
    ...describeOccasion(call, notice),
  };
}

/** An entry in the list of comments or mentions. */
export function describeWriting(call: Call, notice: Extract<Notice, { post: unknown }>) {
  const actor = actorOf(call, notice);
  // Caption mentions have no commentId, so their comment_body is null, as it is when the comment
  // is no longer found.
  const comment = 'commentId' in notice ? comments(call.world).get(notice.commentId) : undefined;
  return {
    time: new Date(notice.at).toISOString(),
    username: actor.username,
    name: actor.name,
    avatar_s3: urlsOf(call, actor.icons)[1] ?? '',
    picture_id: notice.post.pictureId,
    picture_s3: call.fileUrl(notice.post.files[1]),
    comment_body: comment?.body ?? null,
  };
}

function describeOccasion(call: Call, notice: Notice): object {
  const { world } = call;
  // There is no default case. Under strict null checks, a new kind of notice fails to compile
  // until it gets a case here.
  switch (notice.kind) {
    case 'follow':
      return { follow: true };
    case 'inviteeJoined':
      return { follow: true, invite: true };
    case 'inviteePosted':
      return { is_post_of_invitee: true };
    case 'like':
      return { favorite: true };
    case 'comment':
      return { comment: true };
    case 'captionMention':
      return { is_mention_picture: true };
    case 'commentMention':
      return { is_mention_comment: true };
    case 'collection': {
      const collection = collections(world).get(notice.collectionId);
      // A collection that is not found leaves an empty list. Otherwise s3 holds one list of URLs
      // per post, not the flat list that other kinds use.
      const latest = collection ? latestPostsIn(call, collection) : [];
      const s3 = latest.map(({ files }) => urlsOf(call, files));
      return { collection: true, collection_id: notice.collectionId, s3 };
    }
    case 'rankIn': {
      const leagueId = leagueIdOf(world, notice.to);
      const ranked = rankingOf(world, leagueId).map(({ pictureId }) => pictureId);
      // indexOf gives -1 for a picture that is not in the ranking, so the rank becomes 0 and is
      // sent as null. The first picture has index 0 and rank 1.
      const rank = ranked.indexOf(notice.post.pictureId) + 1;
      return {
        top_picture: true,
        top_picture_order: rank || null,
        top_picture_league_id: leagueId,
      };
    }
    case 'warning':
      return { restrict: true, warning_type: 0, ban_freeze_cause: notice.cause };
    case 'refund':
      return {
        refund_history: {
          total_exp: notice.blue,
          total_super: notice.orange,
          total_google_super: notice.googleOrange,
          total_daily: notice.tickets,
        },
      };
    case 'characterDesigned':
      return { is_avatar_created: true };
    case 'characterFromPicture': {
      const character = characters(world).get(notice.characterId);
      return {
        character_from_image: true,
        character_id: character ? String(character.id) : null,
        avatar: character ? [call.fileUrl(portraitPath(character, 'face'))] : [],
      };
    }
    case 'characterFailed':
      return { character_from_image_failed: true };
  }
}

/** Notifications from the service itself carry their receiver's name. */
function actorOf(call: Call, { by }: Notice): User {
  // The caller stands in for the receiver here, which holds as long as people read their own
  // notices. The same fallback covers an actor who is not found.
  return (by !== undefined && users(call.world).get(by)) || requireUser(call);
}

function urlsOf(call: Call, paths: readonly string[]): readonly string[] {
  return paths.map((path) => call.fileUrl(path));
}
