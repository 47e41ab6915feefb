/*
 * Handles a picture's time in a contest: entering it, withdrawing it and voting for it. Each
 * handler first looks up what the request names, then runs its checks, and changes the shared
 * entries and vote items only after the last check has passed. Thrown refusals end the request, so
 * a refused one leaves both as they were.
 */
import { fieldRefusal, notFound, OK, Refusal, Reply } from '../answers';
import type { App } from '../http';
import { contests } from '../world/contests';
import { devices } from '../world/devices';
import { entries } from '../world/entries';
import { namedPost } from '../world/post_audience';
import { posts } from '../world/posts';
import { requireUser } from '../world/sessions';

/** Entering, withdrawing and voting. Clients compare these refusals literally. */
export function register(app: App): void {
  app.post('/contest/entries/', (call) => {
    const { world, json } = call;
    const user = requireUser(call);
    const contest = contests(world).get(json.text('contest'));
    const post = posts(world).get(json.text('picture'));
    if (!contest) throw fieldRefusal('contest', 'This contest does not exist.');
    if (!post) {
      throw fieldRefusal('picture', 'The picture must be posted, not archived, and not deleted.');
    }
    if (post.authorId !== user.id) {
      throw fieldRefusal('picture', 'You can only use your own picture.');
    }
    // One lookup by post is enough because a picture can be in a single contest at a time,
    // whichever contest the request names.
    if (entries(world).of(post)) {
      throw fieldRefusal('picture', 'entry with this picture already exists.');
    }
    if (!contests(world).isNow(contest.entries)) throw refusal('The entry period has ended.');
    entries(world).add({ contest, post, enteredAt: world.clock.now(), votes: [] });
    return new Reply(201, { contest: contest.id, picture: post.pictureId });
  });

  app.delete('/contest/entries/:pictureId/', (call) => {
    const { world } = call;
    const user = requireUser(call);
    // The post is looked up from the viewer's side first, so the ownership check below is reached
    // only for a post that this user can name.
    const entry = entries(world).of(namedPost(world, user, call.params.pictureId));
    if (!entry) throw notFound();
    if (entry.post.authorId !== user.id) throw refusal('You can only delete your own entry.', 403);
    entries(world).remove(entry);
    return OK;
  });

  app.post('/contest/user-vote-items/vote/', (call) => {
    const { world, json } = call;
    const user = requireUser(call);
    const itemId = json.text('vote_item_id');
    const entry = entries(world).of(namedPost(world, user, json.text('picture_id')));
    if (!entry) throw notFound();
    if (!contests(world).isNow(entry.contest.period)) throw refusal('The contest is not running.');
    // An item that the user has used up is treated like one they never had.
    const item = contests(world)
      .itemsOf(user.id)
      .find(({ id, quantity }) => id === itemId && quantity > 0);
    if (!item) throw refusal("You don't have this vote item.");
    const { authorId } = entry.post;
    if (authorId === user.id) throw refusal('You cannot vote for your own entry.');
    const device = devices(world).of(user.id);
    // Two users without a known device would compare as equal, so undefined is ruled out first.
    if (device !== undefined && device === devices(world).of(authorId)) {
      throw refusal('You cannot vote between the same devices.');
    }
    if (entries(world).hasVotedToday(user.id, entry)) {
      throw refusal('You have already voted for this entry today.');
    }
    // Spending the item and recording the vote happen without an await between them, so no other
    // request sees one without the other.
    contests(world).add(user.id, item.id, -1);
    // The vote keeps the item's points itself, so counting it later doesn't need the item.
    entry.votes.push({ voterId: user.id, point: item.point, at: world.clock.now() });
    return OK;
  });
}

/**
 * The body has only a detail text; refusals about one field go through fieldRefusal instead.
 */
function refusal(detail: string, status = 400): Refusal {
  return new Refusal(status, { detail });
}
