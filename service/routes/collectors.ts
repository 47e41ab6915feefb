/*
 * Manages who belongs to a collection, from invitation or link through changes of role to leaving.
 * The shared state is the collection's collectors map, from user id to a role and, for an
 * invitation, the inviter. Inviting writes an invited entry, accepting turns it into curator,
 * declining into declined, and leaving or removal deletes it. The owner is known by ownerId, and
 * no route here hands that role out. Rights are checked by the roles passed to namedCollection
 * before the map is touched.
 */
import { fieldRefusal, forbidden, notFound, OK } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { blocks } from '../world/blocks';
import {
  type Collection,
  collections,
  MANAGERS,
  Role,
  roleIn,
  takesPart,
} from '../world/collections';
import { notices } from '../world/notices';
import { requireUser } from '../world/sessions';
import { namedUser, type User, users } from '../world/users';
import {
  describeCollectionRow,
  describeCollectors,
  namedCollection,
} from './collection_description';

const PAGE_SIZE = 10;
/** The roles that can be assigned and given up, which excludes the owner's. */
const HELPERS: readonly Role[] = [Role.coOwner, Role.curator];

/** The members of a collection: invitations by name and by link, roles, and leaving. */
export function register(app: App): void {
  app.get('/collection/:id/collectors/', (call) => {
    const collection = namedCollection(call, call.params.id);
    return { results: pageOf(call, describeCollectors(call, collection), PAGE_SIZE) };
  });

  app.post('/collection/invite/user/', (call) => {
    const collection = namedCollection(call, call.json.text('collection_id'), MANAGERS);
    const guest = invitee(call, call.json.text('username'));
    // invite overwrites whatever entry it finds unless that is an open invitation, so without this
    // check a present collector would drop back to invited.
    if (takesPart(collection, guest.id)) throw fieldRefusal('username', 'Already a collector.');
    invite(call, collection, guest);
    return OK;
  });

  app.patch('/collection/users/:id/', (call) => {
    const collection = namedCollection(call, call.params.id, MANAGERS);
    const { id } = namedUser(call.world, call.json.text('username'));
    // Looking the raw value up in HELPERS both validates it and gives it the type Role. Owner,
    // invited and declined can't be assigned this way.
    const role = HELPERS.find((code) => code === call.json.raw('status'));
    if (role === undefined) throw fieldRefusal('status', 'Not a valid choice.');
    // The person must already be a helper, so this route can't turn an open invitation into
    // membership on the guest's behalf.
    if (!HELPERS.includes(roleIn(collection, id))) throw forbidden();
    collection.collectors.set(id, { role });
    return OK;
  });

  // Leaves, removes a member, or withdraws an invitation.
  app.delete('/collection/users/:id/', (call) => {
    const user = namedUser(call.world, call.form.text('username'));
    const isLeaving = user === requireUser(call);
    // Helpers may remove themselves, and anybody else's removal takes a manager. Somebody who is
    // only invited is refused here and declines through /collection/participate/push/ instead.
    const collection = namedCollection(call, call.params.id, isLeaving ? HELPERS : MANAGERS);
    // Keeps others from removing the owner. Owners who name themselves are already stopped above,
    // as HELPERS lacks their role.
    if (user.id === collection.ownerId) throw forbidden();
    // Map.delete returns false when there was no entry, which is how a person outside the
    // collection is noticed.
    if (!collection.collectors.delete(user.id)) throw notFound();
    return OK;
  });

  app.get('/collection/list-inviting-user/', (call) => {
    const { world } = call;
    const { id } = requireUser(call);
    const open = collections(world)
      .all()
      .filter((collection) => roleIn(collection, id) === Role.invited);
    return {
      results: pageOf(call, open, PAGE_SIZE).map((collection) => ({
        ...describeCollectionRow(call, collection),
        invited_by: inviterOf(call, collection)?.username,
      })),
    };
  });

  app.post('/collection/participate/push/', (call) =>
    answerInvitation(call, call.json.text('collection_id'), Role.curator),
  );

  // Declining keeps an entry with the declined role, so the person stays in the list of collectors
  // but the invitation is no longer listed as open.
  app.delete('/collection/participate/push/', (call) =>
    answerInvitation(call, call.form.text('collection_id'), Role.declined),
  );

  app.post('/collection/invite_link/generate/', (call) => {
    const collection = namedCollection(call, call.json.text('collection_id'), MANAGERS);
    return { collection_invite_link_id: collections(call.world).addLink(collection) };
  });

  app.get('/collection/invite_link/valid', (call) => ({
    collection_id: linkedCollection(call, call.query.get('id') ?? '').id,
  }));

  app.post('/collection/participate/link/', (call) => {
    const { id } = requireUser(call);
    const collection = linkedCollection(call, call.json.text('collection_invite_link_id'));
    // Following a link never lowers a role: a co-owner who opens one stays co-owner.
    if (!takesPart(collection, id)) collection.collectors.set(id, { role: Role.curator });
    return OK;
  });
}

/** The person with that name, if the caller may invite them. */
export function invitee(call: Call, username: string): User {
  // Kept apart from invite so that creating a collection can check every name before it stores
  // anything.
  const guest = namedUser(call.world, username);
  if (blocks(call.world).between(requireUser(call).id, guest.id)) throw forbidden();
  return guest;
}

/** Somebody with an open invitation is not notified again. */
export function invite(call: Call, collection: Collection, guest: User): void {
  // Returning early also preserves the first inviter. Somebody who declined has another role and
  // so passes this check, to be invited and notified anew.
  if (roleIn(collection, guest.id) === Role.invited) return;
  const inviter = requireUser(call);
  collection.collectors.set(guest.id, { role: Role.invited, inviterId: inviter.id });
  const parties = { to: guest.id, by: inviter.id };
  notices(call.world).tell(parties, { kind: 'collection', collectionId: collection.id });
}

/** The owner takes the place of an inviter whose account is gone. */
function inviterOf(call: Call, { collectors, ownerId }: Collection): User | undefined {
  // Falls back twice: to the owner when the entry names no inviter, and again when the inviter's
  // account no longer exists. If the owner's is gone as well, the result is undefined.
  const inviterId = collectors.get(requireUser(call).id)?.inviterId ?? ownerId;
  return users(call.world).get(inviterId) ?? users(call.world).get(ownerId);
}

function answerInvitation(call: Call, collectionId: string, role: Role) {
  // Only an open invitation can be answered. A second answer is forbidden, because the first
  // replaced the invited role and dropped the inviter with it.
  const collection = namedCollection(call, collectionId, [Role.invited]);
  collection.collectors.set(requireUser(call).id, { role });
  return OK;
}

function linkedCollection(call: Call, linkId: string): Collection {
  // An unknown link yields no id, and namedCollection then answers not found. It also requires a
  // signed-in user, even just to test a link.
  return namedCollection(call, collections(call.world).withLink(linkId)?.id);
}
