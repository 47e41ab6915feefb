/** The destination of a link with the client's own scheme. */
export type DeepLink =
  | { readonly kind: 'passwordReset'; readonly token: string }
  | { readonly kind: 'theme'; readonly themeId: string }
  | { readonly kind: 'post'; readonly pictureId: string }
  | { readonly kind: 'hashtag'; readonly hashtagName: string }
  | { readonly kind: 'collectionInvitation'; readonly invitationLinkId: string }
  | { readonly kind: 'collection'; readonly postCollectionId: string }
  | { readonly kind: 'connectWithX' }
  | { readonly kind: 'user'; readonly username: string };

const targetsWithId: ReadonlyMap<string, (id: string) => DeepLink> = new Map([
  ['theme', (themeId: string): DeepLink => ({ kind: 'theme', themeId })],
  ['p', (pictureId) => ({ kind: 'post', pictureId })],
  ['tags', (hashtagName) => ({ kind: 'hashtag', hashtagName })],
  [
    'collection-invitation',
    (invitationLinkId) => ({ kind: 'collectionInvitation', invitationLinkId }),
  ],
  ['collection', (postCollectionId) => ({ kind: 'collection', postCollectionId })],
]);

/** Campaign links have longer queries than this, and don't lead to a user. */
const maxUserQuery = 4;

/** Parses a link, which anyone may have written: undefined if it has no usable destination. */
export function readDeepLink(link: string): DeepLink | undefined {
  // On some phones, the URL class doesn't parse the host of an unknown scheme.
  const [, host, path = '', query = ''] =
    /^tarnvik:\/\/([^/?#]+)([^?#]*)\??([^#]*)/.exec(link) ?? [];
  if (host === undefined) return undefined;
  const token = new URLSearchParams(query).get('token');
  if (host === 'change_pw' && token !== null) return { kind: 'passwordReset', token };
  if (host === 'settings') return { kind: 'connectWithX' };

  const target = targetsWithId.get(host);
  if (target) {
    const id = (host === 'tags' ? readText : readId)(path.replaceAll('/', ''));
    return id === undefined ? undefined : target(id);
  }
  const username = readId(host);
  if (username === undefined || query.length > maxUserQuery) return undefined;
  return { kind: 'user', username };
}

export function isPasswordReset(link: string): boolean {
  return readDeepLink(link)?.kind === 'passwordReset';
}

function readId(encoded: string): string | undefined {
  const id = readText(encoded);
  return id !== undefined && isPathPart(id) ? id : undefined;
}

/** Ids are inserted into paths. "." and ".." would survive encoding, and change the path. */
export function isPathPart(id: string): boolean {
  return !/^\.{1,2}$|[/\\]/.test(id);
}

/** A tag is sent in a query, so it may contain any character. */
function readText(encoded: string): string | undefined {
  try {
    const text = decodeURIComponent(encoded);
    return /^$|\p{Cc}/u.test(text) ? undefined : text;
  } catch {
    return undefined;
  }
}
