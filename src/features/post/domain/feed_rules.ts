import type { Post } from './post';

const mostExcludedPosts = 100;

/** The posts to exclude from the timeline's next batch. */
export function getTrimmedPictureIdList(posts: readonly Post[]): readonly string[] {
  return posts.slice(-mostExcludedPosts).map(({ pictureId }) => pictureId);
}

/** The cursor of a feed that pages by time. Without microseconds it would skip or repeat posts. */
export function oldestTimeOf(posts: readonly Post[]): string | undefined {
  const last = posts.at(-1);
  if (last === undefined) return undefined;
  const time = last.createdAt.toISOString();
  if (last.createdAtMicroseconds === 0) return time;
  return time.replace('Z', `${String(last.createdAtMicroseconds).padStart(3, '0')}Z`);
}

/** The order on a profile: pinned posts first, then the newest. */
export function inProfileOrder(posts: readonly Post[]): readonly Post[] {
  return [...posts].sort((a, b) => {
    if (a.isPinned && b.isPinned) return (a.pinnedOrder ?? 0) - (b.pinnedOrder ?? 0);
    if (a.isPinned || b.isPinned) return a.isPinned ? -1 : 1;
    return b.createdAt.getTime() - a.createdAt.getTime();
  });
}
