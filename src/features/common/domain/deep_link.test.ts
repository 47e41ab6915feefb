/*
 * Runs a table of links through the parser, with undefined as the expected result for links that
 * must lead nowhere.
 */
import { expect, test } from 'vitest';
import { readDeepLink } from './deep_link';

// The queries after a user name lie on both sides of the limit: `a=1` has three characters and
// passes, `campaign=1` has ten and doesn't. `1%2F..%2F..%2Flogout` holds no slash until it is
// decoded, so that row fails if the check runs on the encoded id.
test.each([
  ['tarnvik://change_pw/?token=a%2Bb', { kind: 'passwordReset', token: 'a+b' }],
  ['tarnvik://change_pw/', { kind: 'user', username: 'change_pw' }],
  ['tarnvik://theme/123/', { kind: 'theme', themeId: '123' }],
  ['tarnvik://tags/a%2Fb/', { kind: 'hashtag', hashtagName: 'a/b' }],
  ['tarnvik://p/987', { kind: 'post', pictureId: '987' }],
  ['tarnvik://tags/%E3%81%82/', { kind: 'hashtag', hashtagName: 'あ' }],
  [
    'tarnvik://collection-invitation/x-1/',
    { kind: 'collectionInvitation', invitationLinkId: 'x-1' },
  ],
  ['tarnvik://collection/7/', { kind: 'collection', postCollectionId: '7' }],
  ['tarnvik://settings/anything', { kind: 'connectWithX' }],
  ['tarnvik://SomeUser', { kind: 'user', username: 'SomeUser' }],
  ['tarnvik://someuser/?a=1', { kind: 'user', username: 'someuser' }],
  ['tarnvik://someuser/?campaign=1', undefined],
  ['tarnvik:///', undefined],
  ['tarnvik://p/', undefined],
  ['tarnvik://p/%2e%2e/', undefined],
  ['tarnvik://p/1%2F..%2F..%2Flogout', undefined],
  ['tarnvik://tags/%E3%81/', undefined],
  ['https://p/987/', undefined],
])('%s', (link, target) => {
  expect(readDeepLink(link)).toEqual(target);
});
