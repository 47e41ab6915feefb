/*
 * Accepts a user's edited version of their own finished picture and answers with the addresses of
 * its full and compressed files.
 */
import sharp from 'sharp';
import { fieldRefusal, notFound } from '../answers';
import type { App } from '../http';
import { generations } from '../world/generations';
import { pictures } from '../world/pictures';
import { requireUser } from '../world/sessions';

export function register(app: App): void {
  app.post('/picture/preview/', async (call) => {
    const user = requireUser(call);
    const all = generations(call.world);
    const generation = all.get(call.form.text('picture_id'));
    // An unknown id fails the first comparison too, since undefined never equals a user id.
    if (generation?.userId !== user.id || !all.isReady(generation)) throw notFound();
    call.form.text('i2i_path');
    // Node skips invalid base64 characters instead of throwing, so broken input is caught by the
    // check below.
    const png = Buffer.from(call.form.text('image'), 'base64');
    if (!(await isPng(png))) throw fieldRefusal('image', 'Upload a valid image.');
    const paths = pictures(call.world).keepEdit(generation.pictureId, png);
    return { s3: call.fileUrl(paths.fullSize), press_s3: call.fileUrl(paths.compressed) };
  });
}

/**
 * Sharp rejects bytes that it can't read as an image; that counts as "no" here, not as a server
 * error.
 */
async function isPng(bytes: Buffer): Promise<boolean> {
  try {
    return (await sharp(bytes).metadata()).format === 'png';
  } catch {
    return false;
  }
}
