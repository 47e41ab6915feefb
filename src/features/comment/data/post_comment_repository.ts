/*
 * Sends the requests for reading, writing, deleting and hiding comments, and turns the answers
 * into domain objects. Each method does its work inside `resultOf`, including the reading of the
 * answer, and returns a `Result`. The requests carry form fields instead of JSON, so numeric ids
 * are made strings first. The class keeps no comments itself; what it returns has to be put into
 * the list by its caller.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import type { JsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Comment, CommentData, WrittenComment } from '../domain/comment';
import { readComment, readCommentData, readReplies } from './comment_response';

export class PostCommentRepository {
  constructor(private readonly client: AppHttpClient) {}

  getComments(pictureId: string): Promise<Result<CommentData>> {
    return resultOf(async () =>
      readCommentData(await this.#post('comment/get/', { picture_id: pictureId }), pictureId),
    );
  }

  getReply(pictureId: string, replyId: number): Promise<Result<readonly Comment[]>> {
    return resultOf(async () => {
      const form = { picture_id: pictureId, comment_id: String(replyId) };
      const replies = readReplies(await this.#post('reply/get/', form), pictureId);
      // `readComment` leaves `replyId` undefined for an entry without a reply count, so the parent
      // is set here. Loading the replies to comment 7 gives each of them `replyId` 7.
      return replies.map((reply) => ({ ...reply, replyId }));
    });
  }

  /** Posts a comment, or a reply if there is a `parentId`. */
  post(pictureId: string, { body, parentId, picture }: WrittenComment): Promise<Result<Comment>> {
    return resultOf(async () => {
      // Absent fields are left out of the form entirely, since spreading undefined or false adds
      // no key.
      const answer = await this.#post('comment/post/', {
        picture_id: pictureId,
        body,
        ...(parentId !== undefined && { reply_id: String(parentId) }),
        ...(picture && { reply_picture_id: picture.pictureId }),
      });
      const comment = readComment(answer, pictureId);
      // What was sent takes precedence over the answer. `withReply` finds the parent by `replyId`,
      // which `readComment` would drop if the answer had no reply count.
      return { ...comment, isHidden: false, replyId: parentId, replyPicture: picture };
    });
  }

  deleteComment(commentId: number): Promise<Result<void>> {
    return resultOf(async () => {
      await this.#post('comment/delete/', { comment_id: String(commentId) });
    });
  }

  /** Toggles: the same request hides a visible comment and shows a hidden one. */
  hideChange(commentId: number): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { comment_id: String(commentId) };
      // `#post` can't be used because this is a PATCH, but the form is encoded the same way.
      await this.client.patch('comment/hide/', form, { enableJsonEncode: false });
    });
  }

  #post(path: string, form: JsonMap): Promise<JsonMap> {
    return this.client.post(path, { requestBody: form, enableJsonEncode: false });
  }
}

export const postCommentRepositoryProvider = provider(
  (ref) => new PostCommentRepository(ref.watch(appHttpClientProvider)),
  { name: 'postCommentRepositoryProvider' },
);
