/*
 * Turns a finished generation into a post. The route checks ownership, settings, readiness and
 * wording, gets the pair of picture files from `filesOf`, then publishes and informs notices, X
 * sharing, missions and invitations. Refusals come before the generation is marked as posted, so a
 * refused request can be sent again.
 */
import sharp from 'sharp';
import { fieldRefusal, notFound, OK, Refusal } from '../answers';
import { Fields } from '../body';
import { type App, type Call, isRecord } from '../http';
import { characters } from '../world/characters';
import { type Generation, generations } from '../world/generations';
import { invitations } from '../world/invitations';
import { sensitiveWord } from '../world/language';
import { missions } from '../world/missions';
import { notices } from '../world/notices';
import { type Post, posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { storage } from '../world/storage';
import { xLinks } from '../world/x_links';
import { readStored } from './inputs';
import { readPostSettings } from './posts';

/** At this level, weak words are refused too: pictures made with them can't be published. */
const WEAK = 2;
/**
 * The longest side of the compressed copy, in pixels.
 */
const LARGEST_COMPRESSED = 900;

export function register(app: App): void {
  app.post('/picture/post/', async (call) => {
    const { world, form } = call;
    const user = requireUser(call);
    const generation = generations(world).get(form.text('picture_id'));
    // An unknown id gives undefined here, which differs from any user id, so it gets the same
    // answer as somebody else's generation.
    if (generation?.userId !== user.id) throw notFound();
    const { pictureId, order } = generation;
    const settings = readPostSettings(form, readJson(form.text('json')));
    const isForX = form.truth('is_post_x');
    if (!generations(world).isReady(generation)) throw refusal('picture is not ready');
    if (sensitiveWord(order.prompt, WEAK).ng_word !== null) throw refusal('nsfw post');
    const files = await filesOf(call, generation);
    // Tested after the last `await`, with the flag set right below. Nothing can run in between, so
    // of two simultaneous requests only one publishes. Testing before `filesOf` would let both
    // through.
    if (generation.isPosted) throw refusal('already posted');

    generation.isPosted = true;
    // Characters that the store can't find are dropped by `flatMap`, and the post is published
    // without them.
    const post = posts(world).publish({
      ...settings,
      pictureId,
      authorId: user.id,
      order,
      files,
      characters: (order.characterIds ?? []).flatMap((id) => characters(world).get(id) ?? []),
    });
    notices(world).tellOfCaption(post);
    if (isForX) xLinks(world).share(user.id);
    return {
      ...OK,
      mission: missions(world).did(user.id, 'POST'),
      invite_mission: invitations(world).posted(user.id),
    };
  });
}

function refusal(error: string): Refusal {
  return new Refusal(400, { error });
}

/**
 * Text that doesn't parse is refused, but valid JSON other than a record, such as `3`, is read as
 * having no fields.
 */
function readJson(text: string): Fields {
  try {
    const value: unknown = JSON.parse(text);
    return new Fields(isRecord(value) ? value : {});
  } catch {
    throw fieldRefusal('json', 'Value must be valid JSON.');
  }
}

/** "image" is the URL of a stored picture, or an edited picture as Base64. */
async function filesOf({ world, form }: Call, { pictureId }: Generation): Promise<Post['files']> {
  const image = form.text('image');
  // A URL is treated as a stored picture even if `is_edit` is set; only other text is decoded as
  // Base64.
  if (!form.truth('is_edit') || URL.canParse(image)) {
    const { path } = await readStored(world, image);
    // Ties the file to the generation being posted, so the checks on its prompt apply to the
    // picture that is shown.
    if (!path.endsWith(`/${pictureId}.png`))
      throw fieldRefusal('image', 'This is another picture.');
    // Derives the path of the compressed copy: `/picture/a/7.png` gives `/picture/press/a/7.webp`.
    return [path, path.replace(/^\/(\w+)\/(.+)\.png$/, '/$1/press/$2.webp')];
  }
  const bytes = Buffer.from(image, 'base64');
  // Decoding also serves as the check that the bytes are an image. 1800 by 1200 shrinks to 900 by
  // 600, while 600 by 400 keeps its size.
  const compressed = await sharp(bytes)
    .resize(LARGEST_COMPRESSED, LARGEST_COMPRESSED, { fit: 'inside', withoutEnlargement: true })
    .webp()
    .toBuffer()
    .catch(() => {
      throw fieldRefusal('image', 'Upload a valid image.');
    });
  // The order matters: the full picture comes first and the compressed one second, as in the pair
  // returned above.
  const files = [
    `/picture/posted/${pictureId}.png`,
    `/picture/press/posted/${pictureId}.webp`,
  ] as const;
  storage(world).put(files[0], { type: 'image/png', read: () => bytes });
  storage(world).put(files[1], { type: 'image/webp', read: () => compressed });
  return files;
}
