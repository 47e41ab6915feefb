import type { Post } from './post';
import { promptStatusOf } from './prompt_publication_range';

/** "Followees only" needs no check here: the service sends everybody else an empty prompt. */
export function maySeePrompt({ promptStatus, isFollow, isMe }: Post): boolean {
  if (promptStatus === promptStatusOf.followersOnly) return isFollow || isMe;
  return promptStatus === promptStatusOf.all || promptStatus === promptStatusOf.followingUsersOnly;
}

/** A tile shows a prompt only if the post's page does. */
export function shouldShowPromptAtGallery(post: Post): boolean {
  return !post.isI2i && post.themeName === undefined && post.prompt !== '' && maySeePrompt(post);
}
