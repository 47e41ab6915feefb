/*
 * Manages who follows, requests and blocks whom, and lists people with their relation to the
 * caller. The routes that change a relation resolve both people through bothSides, or through
 * sidesOfRequest when a pending request must exist. The lists are filtered first, then cut into
 * pages, and described last. Direction matters throughout: in follows and blocks, the first id is
 * the person who acts and the second the one acted upon.
 */
import { forbidden, notFound, OK, Refusal } from '../answers';
import type { App, Call } from '../http';
import { nextPageOf, pageOf } from '../paging';
import { blocks } from '../world/blocks';
import { follows } from '../world/follows';
import { missions } from '../world/missions';
import { pushNotice } from '../world/notice_push';
import { notices } from '../world/notices';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { namedUser, type User, users } from '../world/users';

const PAGE_SIZE = 20;
const MOST_HITS = 30;

/** Relations between people: follows, follow requests, blocks, and their lists. */
export function register(app: App): void {
  // For a private account this sends a request. Repeating it changes nothing.
  app.post('/follow/', (call) => {
    const { world } = call;
    const [user, other] = bothSides(call);
    if (blocks(world).between(user.id, other.id)) throw forbidden();
    // Returning early for an existing follow keeps a repeated request from sending another notice
    // or counting towards the mission again.
    if (follows(world).has(user.id, other.id)) return { state: 'FOLLOWING', mission: null };
    const parties = { to: other.id, by: user.id };
    if (privacy(world).of(other.id).isPrivate) {
      // Has to be read before the request is stored two lines below, or the first request would
      // look like a repeated one and send no push.
      const isNew = !follows(world).isRequested(user.id, other.id);
      if (isNew) pushNotice(world, parties, { kind: 'followRequest' });
      follows(world).set(user.id, other.id, 'requested');
      // A request earns no mission progress; only a direct follow does.
      return { state: 'REQUESTED', mission: null };
    }
    follows(world).set(user.id, other.id, 'direct');
    notices(world).tell(parties, { kind: 'follow' });
    return { state: 'FOLLOWING', mission: missions(world).did(user.id, 'FOLLOW') };
  });

  app.post('/unfollow/', (call) => {
    const [user, other] = bothSides(call);
    // Declining a request uses this same removal, so unfollowing also withdraws a request that is
    // still pending.
    follows(call.world).remove(user.id, other.id);
    return { state: 'NONE', mission: null };
  });

  app.get('/received-follow-requests/', (call) => {
    const { id } = requireUser(call);
    // The two flags look in opposite directions: is_follow tells whether the caller follows the
    // requester, is_accepted whether the requester follows the caller.
    return follows(call.world)
      .requestersOf(id)
      .map((requester) => ({
        ...describePerson(call, requester),
        is_accepted: follows(call.world).has(requester.id, id),
      }));
  });

  app.post('/received-follow-requests/accept/', (call) => {
    const [user, requester] = sidesOfRequest(call);
    // The requester comes first because they are the one who will follow. In the follow route the
    // caller has that place.
    follows(call.world).accept(requester.id, user.id);
    return OK;
  });

  app.post('/received-follow-requests/decline/', (call) => {
    const [user, requester] = sidesOfRequest(call);
    follows(call.world).remove(requester.id, user.id);
    return OK;
  });

  app.post('/block/', (call) => {
    const [user, other] = bothSides(call);
    // The route is a switch: the first request answers "block", and the same request again answers
    // "lift".
    if (blocks(call.world).has(user.id, other.id)) {
      blocks(call.world).lift(user.id, other.id);
      return { message: 'lift' };
    }
    blocks(call.world).add(user.id, other.id);
    return { message: 'block' };
  });

  app.get('/users/blocked/', (call) =>
    describePage(call, blocks(call.world).of(requireUser(call).id)),
  );

  app.get('/users/followers/', (call) => followList(call, 'followersOf'));

  app.get('/users/followees/', (call) => followList(call, 'followeesOf'));

  app.get('/users/recommended/', (call) => {
    const { world } = call;
    const { id } = requireUser(call);
    const strangers = unblocked(call, users(world).all()).filter(
      (other) =>
        other.id !== id &&
        !privacy(world).of(other.id).isPrivate &&
        !follows(world).has(id, other.id),
    );
    // Ranks strangers by their number of followers and leaves out those with none: counts of 3, 0
    // and 5 give 5, then 3.
    const fame = (user: User) => follows(world).followersOf(user.id).length;
    return describePage(
      call,
      strangers.filter((user) => fame(user) > 0).sort((a, b) => fame(b) - fame(a)),
    );
  });

  app.get('/search/users/', (call) => {
    const words = (call.query.get('q') ?? '').trim().replace(/^@/, '').toLowerCase();
    // The line break between the two names keeps a search from matching across them: username "ab"
    // and name "cd" are not found by "bc".
    const hits = unblocked(call, users(call.world).all()).filter(
      ({ username, name, isConfirmed }) =>
        isConfirmed && words !== '' && `${username}\n${name}`.toLowerCase().includes(words),
    );
    // The hits come as one batch of at most 30, so there is never a next page.
    return {
      results: hits.slice(0, MOST_HITS).map((hit) => describePerson(call, hit)),
      next: null,
    };
  });
}

/** A person, and their relation to the caller. */
export function describePerson(call: Call, user: User) {
  const { world } = call;
  const viewer = requireUser(call);
  return {
    username: user.username,
    name: user.name,
    icon_s3: user.icons.map((icon) => call.fileUrl(icon)),
    is_private: privacy(world).of(user.id).isPrivate,
    is_follow: follows(world).has(viewer.id, user.id),
    is_follow_requested: follows(world).isRequested(viewer.id, user.id),
    is_blocking: blocks(world).has(viewer.id, user.id),
  };
}

/**
 * Expects the complete filtered list, since the link to the next page is worked out from the same
 * list as the page. Only the people on the page are described.
 */
function describePage(call: Call, people: readonly User[]) {
  return {
    results: pageOf(call, people, PAGE_SIZE).map((user) => describePerson(call, user)),
    next: nextPageOf(call, people, PAGE_SIZE),
  };
}

/**
 * Drops people with a block between them and the caller, keeping the order of the list.
 */
function unblocked(call: Call, people: readonly User[]): readonly User[] {
  const { id } = requireUser(call);
  return people.filter((other) => !blocks(call.world).between(id, other.id));
}

function followList(call: Call, list: 'followersOf' | 'followeesOf') {
  const viewer = requireUser(call);
  const owner = namedUser(call.world, call.query.get('username'));
  const maySee = privacy(call.world).maySee(viewer.id, owner.id);
  // If the caller may not see the owner's lists, the answer is an ordinary empty page and not a
  // refusal. The parameter picks the method of follows by its name.
  return describePage(call, maySee ? unblocked(call, follows(call.world)[list](owner.id)) : []);
}

function bothSides(call: Call): readonly [user: User, other: User] {
  const user = requireUser(call);
  const other = namedUser(call.world, call.form.text('username'));
  // Compares the objects, not their ids, so requireUser and namedUser have to return the same
  // instance for the same person.
  if (other === user) throw new Refusal(400, { username: ['This is your own account.'] });
  return [user, other];
}

/**
 * Returns the caller first and the requester second. Without a pending request in that direction
 * the answer is "not found", so accept and decline act only on open requests.
 */
function sidesOfRequest(call: Call): readonly [user: User, requester: User] {
  const [user, requester] = bothSides(call);
  if (!follows(call.world).isRequested(requester.id, user.id)) throw notFound();
  return [user, requester];
}
