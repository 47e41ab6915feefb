/*
 * Holds the comments of one post and carries out posting, replying, deleting and hiding. Changes
 * go to the repository first, and #accept then applies them to the list with the pure functions of
 * the domain. If an answer is lost, the comments are read again to find out whether the change was
 * made. Loads and reads of replies for the list share one FreshReads, which each accepted change
 * outdates, so an older answer can't undo it.
 */
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FreshReads } from '@/shared/model/fresh_reads';
import { hear } from '@/shared/model/hear';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { orReadAgain } from '@/shared/network/or_read_again';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider, family, valueKey } from '@/state';
import {
  type PostCommentRepository,
  postCommentRepositoryProvider,
} from '../data/post_comment_repository';
import type { Comment, CommentData, ReplyPicture, WrittenComment } from '../domain/comment';
import {
  inSections,
  keepingOpenReplies,
  lacksVisibleParent,
  withComment,
  withHidingFlipped,
  withoutComment,
  withReplies,
  withReply,
} from '../domain/comment_list';

/** The outcome of hiding or showing a comment. */
type CommentToastType = 'hide' | 'show' | 'error' | 'noParentComment';

/** Not optimistic: the list changes once the backend has accepted a change. */
class PostComments extends AsyncNotifier<CommentData> {
  /**
   * Reads that go through this are made again if a change was accepted meanwhile.
   */
  readonly #reads = new FreshReads();

  constructor(private readonly pictureId: string) {
    super();
  }

  override build(): Promise<CommentData> {
    // The list lacks the comments of blocked people.
    hear(this.ref, peopleChangesProvider, ({ kind }) => {
      if (kind === 'block') void this.#reload();
    });
    return this.#load();
  }

  /** Unlike an invalidation, this keeps the answers to changes that are in flight. */
  async loadAfresh(): Promise<void> {
    // A load that is under way is enough. The loading state carries the old one along, but #show
    // changes nothing until data is back.
    if (this.state.kind === 'loading') return;
    this.state = AsyncValue.loading(this.state);
    this.state = await this.#load().then(AsyncValue.data, AsyncValue.error<CommentData>);
  }

  async postComment(body: string): Promise<Result<Comment>> {
    const comment = await this.#post({ body });
    // Not awaited, so the caller gets its answer first. It also runs after a failure.
    void this.#reload();
    return comment;
  }

  async postReply(
    parentId: number,
    body: string,
    picture: ReplyPicture | undefined,
  ): Promise<Result<Comment>> {
    // Has to be read before posting, as the accepted reply raises the count from 0 to 1. A parent
    // that isn't in the list counts as having no replies.
    const isFirst = !this.#find(parentId)?.replyCount;
    const reply = await this.#post({ body, parentId, picture });
    // If it has failed, they show whether only its answer was lost.
    if (isFirst || !this.#find(parentId)?.isReplyOpen) void this.getReply(parentId);
    return reply;
  }

  async getReply(parentId: number): Promise<Result<readonly Comment[]>> {
    const replies = await this.#reads.read(() =>
      this.#repository.getReply(this.pictureId, parentId),
    );
    // On a failure the list stays as it is, and the caller gets the failed result.
    if (replies.ok) this.#show((comments) => withReplies(comments, parentId, replies.value));
    return replies;
  }

  async deleteComment(comment: Comment): Promise<Result<void>> {
    const { commentId } = comment;
    const deletion = this.#repository.deleteComment(commentId);
    // If the deletion is in doubt, a comment missing from the reloaded list counts as deleted. A
    // failed reload leaves the old list with its id, so the doubt remains.
    const deleted = await orReadAgain(deletion, async () => {
      await this.#reload();
      return this.#shownIds.has(commentId) ? undefined : success(undefined);
    });
    if (deleted.ok) this.#accept((comments) => withoutComment(comments, comment));
    return deleted;
  }

  async hideChange(comment: Comment): Promise<CommentToastType> {
    // The passed comment, not the current list, decides the direction: one that was visible is to
    // be hidden.
    const { commentId, isHidden } = comment;
    if (lacksVisibleParent(this.#comments, comment)) return 'noParentComment';
    // The key names the wanted state. Hiding comment 7 has the key "hide comment 7 true" and
    // showing it "hide comment 7 false", so the two aren't taken for the same change.
    const accepted = await makeOnce<void>(this.ref, {
      key: `hide comment ${commentId} ${!isHidden}`,
      send: () => this.#repository.hideChange(commentId),
      find: async () => {
        const comments = await this.#readAgain();
        const isHiddenNow = comments.some((one) => one.commentId === commentId && one.isHidden);
        // An unchanged state means that the request hasn't taken effect. A comment that is gone
        // counts as not hidden, which settles showing it but not hiding it.
        return isHiddenNow === isHidden ? undefined : success(undefined);
      },
    });
    if (!accepted.ok) return 'error';
    const flipped = withHidingFlipped(this.#comments, comment);
    // Accepted even if the list can't take the change, because reads under way still have to be
    // outdated. The reload below then brings the new state.
    this.#accept((comments) => flipped ?? comments);
    if (flipped === undefined) void this.#reload();
    return isHidden ? 'show' : 'hide';
  }

  /** The same words again are another comment, and wait until it is known what came of these. */
  #post(written: WrittenComment): Promise<Result<Comment>> {
    // Made of the picture id and everything written, so only identical comments for the same post
    // wait for each other.
    const key = `comment ${valueKey([this.pictureId, written])}`;
    return this.ref.read(requestsInFlightProvider).sendInTurn(key, async () => {
      const posted = await makeOnce<Comment, ReadonlySet<number>>(this.ref, {
        key,
        // Collected inside the turn, so the ids include an identical comment that was accepted
        // just before.
        before: () => this.#knownIds(written),
        send: () => this.#repository.post(this.pictureId, written),
        find: (known) => this.#findPosted(written, known),
      });
      const add = written.parentId === undefined ? withComment : withReply;
      whenMade(posted, (comment) => this.#accept((comments) => add(comments, comment)));
      return posted;
    });
  }

  /** If the answer is lost, no older reply with this text must be mistaken for the new one. */
  async #knownIds({ parentId }: WrittenComment): Promise<ReadonlySet<number>> {
    // For a comment that isn't a reply the parent id is undefined, nothing is found, and the shown
    // ids are enough. A closed thread with replies is read first, which also opens it in the list.
    const parent = this.#find(parentId);
    const isUnread = parent && !parent.isReplyOpen && parent.replyCount > 0;
    if (isUnread) valueOrThrow(await this.getReply(parent.commentId));
    return this.#shownIds;
  }

  async #findPosted(
    { body, parentId, picture }: WrittenComment,
    known: ReadonlySet<number>,
  ): Promise<Result<Comment> | undefined> {
    const { username } = this.ref.read(myProfileNotifierProvider);
    // Without a picture both ids are undefined and match. The known ids rule out an older comment
    // with the same words.
    const isNew = (comment: Comment) =>
      comment.username === username &&
      comment.body === body &&
      comment.replyPicture?.pictureId === picture?.pictureId &&
      !known.has(comment.commentId);
    const own = (await this.#read(parentId)).find(isNew);
    // Undefined means that the comment wasn't found, unlike a failed read, which throws.
    return own && success(own);
  }

  /**
   * Goes straight to the repository and leaves the shown list alone, as it only serves the search
   * for a posted comment.
   */
  async #read(parentId: number | undefined): Promise<readonly Comment[]> {
    const { pictureId } = this;
    return parentId === undefined
      ? valueOrThrow(await this.#repository.getComments(pictureId)).comments
      : valueOrThrow(await this.#repository.getReply(pictureId, parentId));
  }

  get #repository(): PostCommentRepository {
    return this.ref.read(postCommentRepositoryProvider);
  }

  get #comments(): readonly Comment[] {
    return this.state.value?.comments ?? [];
  }

  get #shownIds(): ReadonlySet<number> {
    // Covers the replies of open threads too; those of closed ones aren't known here.
    const shown = this.#comments.flatMap((comment) => [comment, ...comment.childComments]);
    return new Set(shown.map(({ commentId }) => commentId));
  }

  #find(id: number | undefined): Comment | undefined {
    return this.#comments.find(({ commentId }) => commentId === id);
  }

  async #load(): Promise<CommentData> {
    const data = valueOrThrow(
      await this.#reads.read(() => this.#repository.getComments(this.pictureId)),
    );
    // Throws on a failed read, so build and loadAfresh end in an error state while #reload keeps
    // the old list.
    return { ...data, comments: inSections(data.comments) };
  }

  /** The old list stays visible meanwhile, and if the reload fails. */
  async #reload(): Promise<void> {
    await this.#readAgain().catch(() => {});
  }

  async #readAgain(): Promise<readonly Comment[]> {
    const data = await this.#load();
    // The current list is read after the load, so a thread opened in the meantime stays open.
    const comments = keepingOpenReplies(data.comments, this.#comments);
    this.state = AsyncValue.data({ ...data, comments });
    return comments;
  }

  /**
   * Every change that the backend has accepted must come through here. With #show alone, a load
   * answered before a deletion would bring the comment back.
   */
  #accept(change: (comments: readonly Comment[]) => readonly Comment[]): void {
    this.#reads.outdate();
    this.#show(change);
  }

  #show(change: (comments: readonly Comment[]) => readonly Comment[]): void {
    // There is no list to change while loading or after an error, so the change is dropped here
    // and left to the next load.
    if (this.state.kind !== 'data') return;
    this.state = AsyncValue.data({ ...this.state.value, comments: change(this.#comments) });
  }
}

/** The comments of a post, by its picture id. */
export const postCommentsProvider = family((pictureId: string) =>
  asyncNotifierProvider(() => new PostComments(pictureId), { name: 'postCommentsProvider' }),
);
