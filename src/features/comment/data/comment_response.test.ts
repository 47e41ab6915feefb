/*
 * Checks how comments and replies are read from the service's answer, including its gaps and
 * contradictions, and which comment is chosen for the preview. The cases start from a minimal
 * valid entry and override single fields.
 */
import { expect, test } from 'vitest';
import { previewedComment } from '../domain/comment';
import { readComment, readCommentData, readReplies } from './comment_response';

const least = { comment_id: 12, s3: ['large'], username: 'amy', body: 'Hi', time: '2024-05-01' };
const post = {
  comment_privacy: 'PUBLIC',
  is_picture_owner: false,
  is_followed_by_picture_owner: false,
};

// Each row lists only the fields it is about, as toMatchObject ignores the others. A reply_id
// counts only together with a reply_count, and a count of 0 is enough.
test.each([
  [{}, { name: '', avatarUrl: 'large', account: 'available', isHidden: false, mentions: [] }],
  [{ s3: [] }, { avatarUrl: '' }],
  [{ is_banned: true }, { account: 'restricted' }],
  [{ time: null }, { date: undefined }],
  [{ time: 'just now' }, { date: undefined }],
  [{ reply_id: 3 }, { replyId: undefined }],
  [{ reply_id: 3, reply_count: 0 }, { replyId: 3 }],
  [{ reply_picture_id: 'p' }, { replyPicture: undefined }],
])('a comment with %j', (fields, read) => {
  expect(readComment({ ...least, ...fields }, 'post')).toMatchObject(read);
});

test('an answer must hold as many entries as it counts; only comments may come without a count', () => {
  expect(readCommentData(post, 'post').comments).toEqual([]);
  // The count promises two entries, but only entry 0 is there.
  expect(() => readCommentData({ ...post, count: 2, 0: least }, 'post')).toThrow();
  expect(() => readReplies({}, 'post')).toThrow();
});

test('the preview shows no comment that the sheet hides', () => {
  // The index becomes the comment_id, so the ids run from 0 to 3 and only 3 has no flag that hides
  // it.
  const entries = [{ is_active: false }, { is_restricted: true }, { is_hidden: true }, {}].map(
    (fields, comment_id) => ({ ...least, ...fields, comment_id }),
  );
  // Spreading the array yields the keys 0 to 3, the same numbered form as the single entry above.
  const data = readCommentData({ ...post, count: 4, ...entries }, 'post');
  expect(previewedComment(data)?.commentId).toBe(3);
  expect(previewedComment({ ...data, commentPrivacy: 'PRIVATE' })).toBeUndefined();
});
