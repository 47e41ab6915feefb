import type { Post } from './post';
import { promptStatusOf } from './prompt_publication_range';

/** A prompt for the author's followees needs no check here: the others are sent an empty one. */
export function maySeePrompt({ promptStatus, isFollow, isMe }: Post): boolean {
  if (promptStatus === promptStatusOf.followersOnly) return isFollow || isMe;
  return promptStatus === promptStatusOf.all || promptStatus === promptStatusOf.followingUsersOnly;
}

/** A tile shows a prompt only where the post's detail does. */
export function shouldShowPromptAtGallery(post: Post): boolean {
  return !post.isI2i && post.themeName === undefined && post.prompt !== '' && maySeePrompt(post);
}
