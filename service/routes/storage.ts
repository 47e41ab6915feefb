/*
 * Serves stored files, draws pictures on request and accepts uploads. Stored files are found by
 * their whole path, so an upload can be fetched under the URL that `/s3convert/` returns. The
 * drawing routes store nothing and work only from the words in their URL. Successful picture
 * answers go through `picture`, which sets the type and the caching.
 */
import { randomUUID } from 'node:crypto';
import { fieldRefusal, notFound, Refusal, Reply } from '../answers';
import type { App } from '../http';
import { draw } from '../pictures/draw';
import { emblem, isMetal } from '../pictures/emblem';
import { personCalled } from '../pictures/look_words';
import { candy, portrait } from '../pictures/portrait';
import { requireUser, tokenOf } from '../world/sessions';
import { storage } from '../world/storage';

/**
 * Decides both which upload types are accepted and which extension their path gets.
 */
const PICTURE_TYPES: Readonly<Record<string, string>> = {
  'image/png': 'png',
  'image/webp': 'webp',
  'image/jpeg': 'jpg',
};
/**
 * Limits each side in pixels, and so the work that one URL can ask for.
 */
const LARGEST_DRAWN_SIDE = 2048;

export function register(app: App): void {
  for (const folder of ['picture', 'upscale', 'upload', 'preprocessed', 'character']) {
    app.get(`/${folder}/*`, async ({ world, path, request }) => {
      const file = storage(world).find(decodeURIComponent(path));
      if (!file) throw new Refusal(404, '<Error><Code>NoSuchKey</Code></Error>');
      // A HEAD request gets the same headers, but the file isn't read.
      return picture(request.method === 'HEAD' ? undefined : await file.read(), file.type);
    });
  }

  // Pictures for seeded data are drawn from their URL.
  app.get('/drawn/:size/:file', async ({ params }) => {
    const size = /^(\d+)x(\d+)$/.exec(params.size ?? '');
    const words = /^(.+)\.webp$/.exec(params.file ?? '')?.[1];
    // If the size doesn't match, both numbers are `NaN`. The test below asks for `> 0` inside a
    // negation because any comparison with `NaN` is false, so such a size is refused.
    const [width, height] = [Number(size?.[1]), Number(size?.[2])];
    if (!words || !(width > 0 && height > 0) || Math.max(width, height) > LARGEST_DRAWN_SIDE) {
      throw new Refusal(404, 'Not found');
    }
    return picture(await draw({ prompt: words, width, height }, 'webp'));
  });
  app.get('/face/:file', async ({ params }) => {
    const name = params.file ?? '';
    return picture(await portrait(personCalled(name), 'face'));
  });
  app.get('/candy/:file', async ({ params }) => {
    const color = params.file?.replace('.webp', '') ?? '';
    return picture(await candy(color));
  });
  app.get('/emblem/:file', async ({ params }) => {
    const metal = params.file?.replace('.webp', '') ?? '';
    // Checked before drawing, so an unknown metal gives a 404.
    if (!isMetal(metal)) throw notFound();
    return picture(await emblem(metal));
  });

  app.post('/s3convert/', (call) => {
    // An upload during a sign-up has no token. If there is one, it must be valid.
    if (tokenOf(call) !== undefined) requireUser(call);
    const image = call.files.image;
    if (!image || image.bytes.length === 0) throw fieldRefusal('image', 'No file was submitted.');
    const extension = PICTURE_TYPES[image.type];
    if (!extension) throw fieldRefusal('image', 'Upload a valid image.');
    // The random id keeps uploads from overwriting each other, and nothing from the client's file
    // name enters the path.
    const path = `/upload/${randomUUID()}.${extension}`;
    storage(call.world).put(path, { type: image.type, read: () => image.bytes });
    return { url: call.fileUrl(path) };
  });
}

/**
 * The default type suits the drawing routes, which pass only bytes. Browsers and shared caches may
 * keep an answer for an hour, so a file changed under the same path can appear late.
 */
export function picture(bytes: Buffer | undefined, type = 'image/webp'): Reply {
  return new Reply(200, bytes, { 'content-type': type, 'cache-control': 'public, max-age=3600' });
}
