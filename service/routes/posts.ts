/*
 * Serves the routes that read, like, edit, pin and delete a single post, and exports the parser
 * for a post's settings. Handlers turn a picture id into a post through `find`, which needs a
 * signed-in user; those that change the post itself go through `findOwn`, which also demands
 * authorship. They then act on the stores of the shared world. `readPostSettings` also serves
 * publishing, so a new post and an edited one pass the same checks.
 */
import { fieldRefusal, forbidden, OK } from '../answers';
import type { Fields } from '../body';
import type { App, Call } from '../http';
import { type Character, characters, portraitPath } from '../world/characters';
import { likes } from '../world/likes';
import { missions } from '../world/missions';
import { notices } from '../world/notices';
import { namedPost } from '../world/post_audience';
import { type Post, PromptStatus, posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { users } from '../world/users';
import { describePost } from './post_description';

const LONGEST_CAPTION = 1500;

/** Reading and changing one post. */
export function register(app: App): void {
  app.get('/v3/picture/pictures/:pictureId', (call) =>
    describePost(call, find(call, call.params.pictureId)),
  );

  app.get('/v3/picture/related-characters/', (call) => ({
    results: find(call, call.query.get('picture_id')).characters.map((character) =>
      describeCharacter(call, character),
    ),
  }));

  // Works as a toggle: a second call for the same post removes the like that the first one added.
  // Only adding a like sends a notice and reports to the missions, so the branch for removal
  // returns early.
  app.post('/favorite/', (call) => {
    const { world } = call;
    const user = requireUser(call);
    const post = find(call, call.form.text('picture_id'));
    if (likes(world).has(user.id, post)) {
      likes(world).remove(user.id, post);
      return { detail: 'unfavorite' };
    }
    likes(world).add(user.id, post);
    notices(world).tell({ to: post.authorId, by: user.id }, { kind: 'like', post });
    // Liking your own post reports `FAVORITE` below but not `FAVORITE_RECEIVED`.
    if (post.authorId !== user.id) missions(world).did(post.authorId, 'FAVORITE_RECEIVED');
    return { detail: 'favorite', mission: missions(world).did(user.id, 'FAVORITE') };
  });

  app.patch('/picture/update/:pictureId/', (call) => {
    const post = findOwn(call, call.params.pictureId);
    call.json.truth('is_archive');
    // Taken before the assignment overwrites it, because `tellOfCaption` gets the former caption
    // beside the changed post.
    const { caption } = post;
    // The settings are read and checked before anything is copied, so a refused field leaves the
    // post as it was. The body is passed twice because here the hashtags come from the same JSON
    // as the other fields.
    Object.assign(post, readPostSettings(call.json, call.json));
    notices(call.world).tellOfCaption(post, caption);
    return describePost(call, post);
  });

  app.patch('/v2/picture/pin/register/', (call) => {
    posts(call.world).pin(findOwn(call, call.form.text('picture_id')));
    return OK;
  });

  app.patch('/v2/picture/pin/lift/', (call) => {
    posts(call.world).unpin(findOwn(call, call.form.text('picture_id')));
    return OK;
  });

  app.post('/picture/delete/', (call) => {
    posts(call.world).remove(findOwn(call, call.form.text('picture_id')));
    return OK;
  });
}

/** The author's settings of a post. In a form, the hashtags are a JSON text. */
export function readPostSettings(fields: Fields, withHashtags: Fields) {
  const caption = fields.text('caption');
  // Counts what a reader sees as characters. A family emoji of three people is 1 here, while
  // `length` would give 8. A caption of exactly 1500 passes and 1501 is refused.
  if ([...new Intl.Segmenter().segment(caption)].length > LONGEST_CAPTION) {
    throw fieldRefusal(
      'caption',
      `Ensure this field has no more than ${LONGEST_CAPTION} characters.`,
    );
  }
  const promptStatus = fields.integer('prompt_status');
  if (!Object.values<number>(PromptStatus).includes(promptStatus)) {
    throw fieldRefusal('prompt_status', `"${promptStatus}" is not a valid choice.`);
  }
  return { caption, promptStatus, hashtags: withHashtags.list('hashtags').map(String) };
}

function find(call: Call, pictureId: string | null | undefined): Post {
  return namedPost(call.world, requireUser(call), pictureId);
}

/**
 * Adds the author check to `find`. The lookup runs first, so an id that it refuses fails there and
 * not with `forbidden`.
 */
function findOwn(call: Call, pictureId: string | undefined): Post {
  const post = find(call, pictureId);
  if (post.authorId !== requireUser(call).id) throw forbidden();
  return post;
}

function describeCharacter(call: Call, character: Character) {
  const owner = users(call.world).get(character.ownerId);
  // The post holds its own character objects, so one can be listed here although its owner or its
  // entry in the store can't be found. The names then fall back to empty text if the owner is
  // missing, and `is_use` is false in either case.
  return {
    character_id: character.id,
    icon: call.fileUrl(portraitPath(character, 'face')),
    character_name: character.name,
    name: owner?.name ?? '',
    username: owner?.username ?? '',
    is_use: owner !== undefined && characters(call.world).get(character.id) !== undefined,
    public_status: character.persona?.scope ?? 'AUTHOR_ONLY',
  };
}
