/*
 * Creates, edits, deletes and lists collections, and changes which posts they contain. Routes that
 * name a collection go through namedCollection, which finds it and, where roles are passed, checks
 * the caller's: managers may change the collection itself, members its pictures, while reading
 * asks for no role. Posts are filtered for the person looking, so two viewers can get different
 * pictures and counts for one collection.
 */
import { OK, Reply } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { type Collection, collections, MANAGERS, MEMBERS, takesPart } from '../world/collections';
import { namedPost } from '../world/post_audience';
import { privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';
import { namedUser } from '../world/users';
import {
  describeCollection,
  describeCollectionRow,
  describeMembers,
  latestPostsIn,
  namedCollection,
  postsIn,
} from './collection_description';
import { invite, invitee } from './collectors';
import { describePost } from './post_description';

const PAGE_SIZE = 20;
const MOST_HIGH_COLLECTORS = 10;

/** Collections and their posts. Members and invitations are in `collectors.ts`. */
export function register(app: App): void {
  app.post('/collection/', (call) => {
    const { world, json } = call;
    const owner = requireUser(call);
    // All guests are resolved before the collection is added, so a name that invitee refuses
    // leaves no half-made collection behind.
    const guests = json.texts('username_list').map((username) => invitee(call, username));
    const collection = collections(world).add(owner.id, json.text('name'), json.text('caption'));
    // Owners who list themselves are skipped, since invite would enter them as merely invited. A
    // name given twice does no harm: the second invite finds the open invitation and returns.
    for (const guest of guests) if (guest !== owner) invite(call, collection, guest);
    return new Reply(201, describeCollection(call, collection));
  });

  app.patch('/collection/:id/', (call) => {
    const collection = namedCollection(call, call.params.id, MANAGERS);
    Object.assign(collection, { name: call.form.text('name'), caption: call.form.text('caption') });
    return describeCollection(call, collection);
  });

  app.delete('/collection/:id/', (call) => {
    collections(call.world).remove(namedCollection(call, call.params.id, MANAGERS));
    return new Reply(204, undefined);
  });

  app.get('/collection/:id/detail/', (call) => {
    // No roles are passed, so people outside the collection can open it too; status tells them
    // where they stand.
    const collection = namedCollection(call, call.params.id);
    return {
      ...describeCollection(call, collection),
      latest_post_image_urls: latestPostsIn(call, collection).map(({ files }) =>
        call.fileUrl(files[1]),
      ),
      high_collectors: describeMembers(call, collection).slice(0, MOST_HIGH_COLLECTORS),
    };
  });

  app.get('/collection/list-for-user/', (call) => {
    const { world, query } = call;
    const viewer = requireUser(call);
    const user = query.has('username') ? namedUser(world, query.get('username')) : viewer;
    // A viewer whom privacy keeps out gets an empty list, not an error.
    const page = privacy(world).maySee(viewer.id, user.id) ? pageKeptBy(call, user.id) : [];
    return { results: page.map((collection) => describeCollectionRow(call, collection)) };
  });

  // Beyond the last page, "results" contains no list.
  app.get('/collection/list-when-post/', (call) => {
    const user = requireUser(call);
    // The post is resolved for this user before any collection is read, so a post that namedPost
    // refuses ends the request here.
    const { pictureId } = namedPost(call.world, user, call.query.get('picture_id'));
    const rows = pageKeptBy(call, user.id).map((collection) => ({
      ...describeCollectionRow(call, collection),
      is_including: collection.pictureIds.includes(pictureId),
    }));
    return { results: rows.length === 0 ? {} : { collections: rows } };
  });

  app.get('/collection/pictures/list/', (call) => {
    const collection = namedCollection(call, call.query.get('collection_id'));
    // Paging comes after the visibility filter, so posts the viewer may not see leave no gaps in a
    // page.
    const page = pageOf(call, postsIn(call, collection), PAGE_SIZE);
    return { results: page.map((post) => ({ picture: describePost(call, post) })) };
  });

  app.post('/collection/pictures/:id/', (call) => {
    const collection = namedCollection(call, call.params.id, MEMBERS);
    // Each id is resolved before the list is replaced, so one refused post means that none are
    // added.
    const added = call.json
      .texts('picture_ids')
      .map((id) => namedPost(call.world, requireUser(call), id).pictureId);
    // New posts go to the front, and the Set keeps the first occurrence, so adding a post again
    // moves it forward: adding 3 and 4 to [1, 2, 3] gives [3, 4, 1, 2].
    collection.pictureIds = [...new Set([...added, ...collection.pictureIds])];
    return OK;
  });

  app.delete('/collection/pictures/:id/', (call) => {
    const collection = namedCollection(call, call.params.id, MEMBERS);
    // Unlike on adding, the ids are not resolved to posts. Unknown ids are ignored, and a post
    // that has since been deleted can still be taken out.
    const removed = call.json.texts('picture_ids');
    collection.pictureIds = collection.pictureIds.filter((id) => !removed.includes(id));
    return OK;
  });
}

/**
 * Filtering by takesPart happens before paging, so a page is filled with the user's own
 * collections as far as there are enough of them.
 */
function pageKeptBy(call: Call, userId: number): readonly Collection[] {
  const kept = collections(call.world)
    .all()
    .filter((collection) => takesPart(collection, userId));
  return pageOf(call, kept, PAGE_SIZE);
}
