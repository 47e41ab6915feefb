/*
 * Serves the lookups and checks around making a picture, and derives prompts and guide pictures
 * from stored ones. Apart from the translation, the handlers call requireUser before they read any
 * input. Bad values end in a refusal that names the field. Both picture routes load their source
 * through readStored, and the preprocessing route also puts its result into the same storage.
 */
import { fieldRefusal } from '../answers';
import type { App, Call } from '../http';
import { describePicture, outlines, relief } from '../pictures/read';
import { type AiModel, aiModels } from '../seed/ai_models';
import { generations } from '../world/generations';
import { guides } from '../world/guides';
import { completions, sensitiveWord, translate } from '../world/language';
import { requireUser } from '../world/sessions';
import { storage } from '../world/storage';
import type { World } from '../world/world';

/** What generations need: models, suggested words, checks and uploaded pictures. */
export function register(app: App): void {
  app.get('/v3/picture/ai-models/', (call) => {
    requireUser(call);
    return aiModels.map((model) => describeModel(call, model));
  });

  app.post('/nsfw_check/', (call) => {
    requireUser(call);
    const level = call.json.integer('sensitivity_level');
    if (level !== 1 && level !== 2) {
      throw fieldRefusal('sensitivity_level', `"${level}" is not a valid choice.`);
    }
    return sensitiveWord(call.json.text('prompt'), level);
  });

  app.get('/predict-word', (call) => {
    requireUser(call);
    return completions(call.query.get('text') ?? '');
  });

  // Any source language is accepted; the target must be English.
  app.post('/translate', ({ form }) => {
    if (form.text('target') !== 'en') throw fieldRefusal('target', 'Only "en" is known.');
    return { text: translate(form.text('text')) };
  });

  app.get('/v2/picture/get-image-to-prompt/', async (call) => {
    requireUser(call);
    const { path, bytes } = await readStored(call.world, call.query.get('s3'));
    // The picture's id is its file name without the extension: "/a/b/xyz.webp" gives "xyz". Paths
    // that end in neither .png nor .webp give an empty id.
    const pictureId = /([^/]+)\.(png|webp)$/.exec(path)?.[1] ?? '';
    const known = generations(call.world).get(pictureId);
    // A known generation answers with the prompt it was ordered with. The bytes are described only
    // when there is none.
    return { prompt: known?.order.prompt ?? (await describePicture(bytes)) };
  });

  app.post('/preprocessing/', async (call) => {
    const user = requireUser(call);
    const kind = call.form.text('cnet');
    if (kind !== 'canny' && kind !== 'depth') {
      throw fieldRefusal('cnet', `"${kind}" is not a valid choice.`);
    }
    const { path, bytes } = await readStored(call.world, call.form.text('s3'));
    const processed = await (kind === 'canny' ? outlines(bytes) : relief(bytes));
    // The guide is also kept for the user, under "lines" or "relief" rather than the request's own
    // words.
    await guides(call.world).add(user.id, kind === 'canny' ? 'lines' : 'relief', processed);
    const name = path
      .split('/')
      .at(-1)
      ?.replace(/\.\w+$/, '');
    // For "/uploads/cat.webp" and canny this gives "/preprocessed/canny/cat.png". The extension is
    // replaced because the result is stored as PNG.
    const stored = `/preprocessed/${kind}/${name}.png`;
    storage(call.world).put(stored, { type: 'image/png', read: () => processed });
    return { url: call.fileUrl(stored) };
  });
}

/**
 * Takes the example out of the model, so clients get a picture URL in its place. Encoding keeps an
 * example with a slash or space within one path segment.
 */
export function describeModel(call: Call, { example, ...model }: AiModel) {
  const picture = call.fileUrl(`/drawn/512x512/${encodeURIComponent(example)}.webp`);
  return { ...model, explanatory_image: picture };
}

/** The picture at a URL. Only the service's own storage is read. */
export async function readStored(world: World, address: string | null) {
  // Just the path of the URL counts; its host is ignored. A missing or unparsable address becomes
  // an empty path. The path stays percent-encoded and is decoded only for the lookup, so callers
  // receive the encoded form.
  const path = address && URL.canParse(address) ? new URL(address).pathname : '';
  const file = storage(world).find(decodeURIComponent(path));
  if (!file) throw fieldRefusal('s3', 'This picture does not exist.');
  return { path, bytes: await file.read() };
}
