import type { Comment } from './comment';

type Comments = readonly Comment[];

/** Moves the hidden ones to the end. Each section keeps its order. */
export function inSections(comments: Comments): Comments {
  return comments.toSorted((a, b) => Number(a.isHidden) - Number(b.isHidden));
}

/** A reload that was answered first may have brought the new comment already. */
export function withComment(comments: Comments, comment: Comment): Comments {
  return inSections([...without(comments, comment), comment]);
}

/** Opens the replies, unless there are others that were never loaded. */
export function withReply(comments: Comments, reply: Comment): Comments {
  return changed(comments, reply.replyId, (parent) => {
    const thread = adopting(parent, reply);
    return { ...thread, isReplyOpen: thread.childComments.length === thread.replyCount };
  });
}

/** Adds a comment's loaded replies. They are hidden or visible together with it. */
export function withReplies(comments: Comments, parentId: number, replies: Comments): Comments {
  const opened = { childComments: replies, replyCount: replies.length, isReplyOpen: true };
  return changed(comments, parentId, (parent) => marked({ ...parent, ...opened }, parent.isHidden));
}

/** Replies that were opened stay open after a reload, unless their number has changed. */
export function keepingOpenReplies(loaded: Comments, before: Comments): Comments {
  return before
    .filter(({ isReplyOpen }) => isReplyOpen)
    .reduce((comments, { commentId, childComments }) => {
      const count = find(comments, commentId)?.replyCount;
      if (count !== childComments.length) return comments;
      return withReplies(comments, commentId, childComments);
    }, loaded);
}

/** Also removes its replies, including those that were hidden individually. */
export function withoutComment(comments: Comments, comment: Comment): Comments {
  const rest = without(comments, comment).filter(({ replyId }) => replyId !== comment.commentId);
  return changed(rest, comment.replyId, (parent) => releasing(parent, comment));
}

/** A hidden reply can only be shown if its comment is visible. */
export function lacksVisibleParent(comments: Comments, { isHidden, replyId }: Comment): boolean {
  return isHidden && replyId !== undefined && find(comments, replyId)?.isHidden !== false;
}

/** Hides or shows a comment. Undefined if the list doesn't hold it in that state. */
export function withHidingFlipped(comments: Comments, comment: Comment): Comments | undefined {
  const { commentId, replyId, isHidden } = comment;
  const standsUnderParent = replyId !== undefined && !isHidden;
  const place = standsUnderParent ? (find(comments, replyId)?.childComments ?? []) : comments;
  const held = find(place, commentId);
  if (held?.isHidden !== isHidden || lacksVisibleParent(comments, held)) return undefined;

  const flipped = marked(held, !isHidden);
  const rest = without(comments, held);
  if (replyId === undefined) return inOrder([...rest, flipped]);
  if (isHidden) return inOrder(changed(rest, replyId, (parent) => adopting(parent, flipped)));
  return inOrder([...changed(rest, replyId, (parent) => releasing(parent, held)), flipped]);
}

function adopting(parent: Comment, reply: Comment): Comment {
  return withChildren(parent, inOrder([...without(parent.childComments, reply), reply]));
}

function releasing(parent: Comment, reply: Comment): Comment {
  return withChildren(parent, without(parent.childComments, reply));
}

/** The count includes replies that were never fetched, so it changes by the difference. */
function withChildren(parent: Comment, childComments: Comments): Comment {
  const replyCount = parent.replyCount + childComments.length - parent.childComments.length;
  return { ...parent, childComments, replyCount };
}

function marked(comment: Comment, isHidden: boolean): Comment {
  const childComments = comment.childComments.map((reply) => marked(reply, isHidden));
  return { ...comment, isHidden, childComments };
}

function inOrder(comments: Comments): Comments {
  return inSections(comments.toSorted((a, b) => a.commentId - b.commentId));
}

function find(comments: Comments, id: number): Comment | undefined {
  return comments.find(({ commentId }) => commentId === id);
}

function without(comments: Comments, { commentId }: Comment): Comments {
  return comments.filter((comment) => comment.commentId !== commentId);
}

function changed(
  comments: Comments,
  id: number | undefined,
  change: (comment: Comment) => Comment,
): Comments {
  return comments.map((comment) => (comment.commentId === id ? change(comment) : comment));
}
