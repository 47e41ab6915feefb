/*
 * Turns JSON answers about collections and their people into domain objects. The readers of
 * collections build on readSummary for the id, texts and pictures, and readCollection adds the
 * counts, the collectors and the person's role. readPage runs a given reader over the rows of a
 * list. Where the role comes from differs: it is read from "status", or fixed by the caller when
 * the kind of answer already settles it.
 */
import {
  flagAt,
  integerAt,
  type JsonMap,
  jsonMap,
  jsonText,
  listAt,
  mapAt,
  optionalListAt,
  optionalNumberAt,
  textAt,
} from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import type { PostCollectionCollectorRole } from '../domain/collector_role';
import type {
  CollectionSummary,
  InvitedPostCollection,
  PostCollection,
  PostCollectionCollector,
  PostCollectionWhenAddPost,
} from '../domain/post_collection';

/**
 * Used in both directions: a request looks up the number by name, and roleOf the name by number.
 * The numbers must differ, as roleOf takes the first match. The Record type demands an entry for a
 * newly added role.
 */
export const roleCodes: Readonly<Record<PostCollectionCollectorRole, number>> = {
  owner: 0,
  coOwner: 1,
  curator: 2,
  inviting: 3,
  rejectedInvitation: 4,
  visitor: 9999,
};

/** The lists of collections don't mark their last page: they end at the first empty one. */
export function readPage<T>(answer: JsonMap, read: (row: JsonMap) => T): PageWithList<T> {
  const items = listAt(answer, 'results', (row) => read(jsonMap(row)));
  // A last page of 3 rows still reports a next page; the request after it gets 0 rows and ends the
  // list.
  return { items, hasNextPage: items.length > 0 };
}

export function readNewCollection(answer: JsonMap): PostCollection {
  // The counts start at 0 without a look at the answer, also when people were invited along with
  // the creation.
  const empty = { pictureCount: 0, collectorCount: 0, highCollectors: undefined };
  return { ...readSummary(answer, []), ...empty, myRole: 'owner' };
}

export function readDetails(answer: JsonMap): PostCollection {
  // Details hold plain addresses under their own key, unlike the nested pictures of list rows.
  // Without that key the collection has no pictures.
  const imageUrls = optionalListAt(answer, 'latest_post_image_urls', jsonText) ?? [];
  return readCollection(answer, imageUrls, roleOf(answer));
}

export function readListedCollection(row: JsonMap): PostCollection {
  return readCollection(row, latestPicturesOf(row), roleOf(row));
}

export function readInvitation(row: JsonMap): InvitedPostCollection {
  // The role is given, not read, so an invitation row needs no "status".
  const postCollection = readCollection(row, latestPicturesOf(row), 'inviting');
  const inviterUserName = textAt(row, 'invited_by');
  return { contentId: postCollection.postCollectionId, inviterUserName, postCollection };
}

export function readOfferedCollection(row: JsonMap): PostCollectionWhenAddPost {
  const isAlreadyAdded = flagAt(row, 'is_including');
  return { ...readSummary(row, latestPicturesOf(row)), isAlreadyAdded };
}

export function readCollector(row: JsonMap): PostCollectionCollector {
  const username = textAt(row, 'username');
  // The username doubles as the contentId, so it is what tells collectors apart in a list.
  return {
    contentId: username,
    username,
    name: textAt(row, 'name'),
    iconUrls: listAt(row, 'icon', jsonText),
    role: roleOf(row),
  };
}

function readCollection(
  row: JsonMap,
  imageUrls: readonly string[],
  myRole: PostCollectionCollectorRole,
): PostCollection {
  // An absent count becomes 0 and a fraction is cut off, so 3.7 gives 3. highCollectors has no
  // such fallback: undefined means that the answer didn't include them, which differs from an
  // empty list.
  return {
    ...readSummary(row, imageUrls),
    pictureCount: Math.trunc(optionalNumberAt(row, 'picture_count') ?? 0),
    collectorCount: Math.trunc(optionalNumberAt(row, 'collector_count') ?? 0),
    highCollectors: optionalListAt(row, 'high_collectors', (it) => readCollector(jsonMap(it))),
    myRole,
  };
}

function readSummary(row: JsonMap, latestPostImageUrls: readonly string[]): CollectionSummary {
  const id = textAt(row, 'id');
  return {
    contentId: id,
    postCollectionId: id,
    name: textAt(row, 'name'),
    caption: textAt(row, 'caption'),
    latestPostImageUrls,
  };
}

/** The last address of a picture is its smallest. */
function latestPicturesOf(row: JsonMap): readonly string[] {
  // Of the addresses [a, b, c] of one picture, at(-1) takes c. The identity reader leaves the
  // others unchecked, and jsonText checks just the one that is used.
  return listAt(row, 'pictures', (item) =>
    jsonText(listAt(mapAt(jsonMap(item), 'picture'), 's3', (url) => url).at(-1)),
  );
}

/** An unknown role fails: a default would offer what the service refuses, or hide a permission. */
function roleOf(row: JsonMap): PostCollectionCollectorRole {
  const code = integerAt(row, 'status');
  const roles = Object.keys(roleCodes) as PostCollectionCollectorRole[];
  // Searches roleCodes backwards: status 2 gives curator, while 5 matches nothing and throws
  // below.
  const role = roles.find((name) => roleCodes[name] === code);
  if (role === undefined) throw new TypeError('status: expected a known role');
  return role;
}
