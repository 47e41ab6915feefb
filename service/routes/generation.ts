/*
 * Takes orders for pictures made from text, a theme, two characters or a stored picture, and lists
 * a user's past orders. Each way of ordering parses its own request into an order, the looks of
 * the people in it and a price, then passes them to one shared function. That function checks the
 * queue, then the words, then charges, and only then reserves the picture, so a refusal by the
 * first two comes before any payment. The history turns stored generations back into the fields
 * that clients read.
 */
import type { Look } from '../../assets_src/figure/look';
import { fieldRefusal, Refusal } from '../answers';
import type { Fields } from '../body';
import { type App, type Call, isRecord } from '../http';
import { pageOf } from '../paging';
import type { Drawing } from '../pictures/draw';
import { styleOf } from '../pictures/style';
import { type AiModel, aiModels } from '../seed/ai_models';
import { themeWithId } from '../seed/themes';
import { characters } from '../world/characters';
import { lookOf } from '../world/design';
import {
  filesOfGeneration,
  type Generation,
  generations,
  type Order,
  upscaleStatuses,
} from '../world/generations';
import { guides } from '../world/guides';
import { sensitiveWord } from '../world/language';
import { missions } from '../world/missions';
import {
  imageToImagePrice,
  isOfferedSize,
  requiredTickets,
  type Size,
  textToImagePrice,
  twoCharacterPrice,
} from '../world/prices';
import { requireUser } from '../world/sessions';
import { settings } from '../world/settings';
import type { User } from '../world/users';
import { wallet } from '../world/wallet';
import { readStored } from './inputs';
import { type Answer, describeAnswers, readAnswers, wordsOfAnswers } from './theme_cards';
import { namedTheme } from './themes';

const STRONG = 1;
const HISTORY_PAGE_SIZE = 20;
const MOST_STYLE_PICTURES = 3;
/** In the order of their codes. */
const I2I_TYPES: readonly Order['guide'][] = [undefined, 'lines', 'relief'];
const THEME_SIZE: Size = { width: 832, height: 1216 };
const OLDER_THEME_SIZE: Size = { width: 512, height: 768 };
/** The model for themes that don't name one. */
const FIRST_MODEL = 1;
/** By the code in the "avatar" field. */
const RANDOM_PEOPLE: Readonly<Record<number, string>> = { [-1]: 'girl', [-2]: 'boy' };

export function register(app: App): void {
  app.post('/picture/create/', (call) => {
    const user = requireUser(call);
    // Both kinds of order share this address; the mere presence of a theme id decides.
    return call.form.has('theme_id') ? createFromTheme(call, user) : createFromText(call, user);
  });
  app.post('/v2/picture/multi-character-picture-create/', createWithTwo);
  app.post('/i2i/', createFromPicture);

  app.get('/v2/picture/picture-create-histories/', (call) => {
    const user = requireUser(call);
    const entries = pageOf(call, generations(call.world).history(user.id), HISTORY_PAGE_SIZE);
    return { results: entries.map((entry) => describe(call, entry)) };
  });
}

async function createFromText(call: Call, user: User) {
  const { form, world } = call;
  const model = modelOf(form);
  // "512,768" gives 512 and 768. A missing part becomes 0 and a word becomes NaN, and the size
  // check refuses both.
  const [width = 0, height = 0] = form.text('size').split(',').map(Number);
  const size = checkSize({ width, height }, model);
  readCommon(form);
  const style = await chosenStyle(call, model);
  // The order is the record that the history shows later; the looks and style needed for drawing
  // travel separately.
  const order: Order = {
    method: 't2i',
    model: model.id,
    prompt: form.text('text'),
    rawPrompt: form.text('raw_text'),
    rawNegativePrompt: form.text('raw_negative_prompt'),
    steps: form.integer('steps'),
    scales: form.integer('scales'),
    isStyleTransfer: style !== undefined,
    beautyScope: form.number('beauty_scope'),
    characterIds: chosenIds(form),
    ...size,
  };
  const price = textToImagePrice(world, size, model.supports_custom_size);
  return reserve(call, user, order, { people: chosenPeople(call), style }, price);
}

function createFromTheme(call: Call, user: User) {
  const { form } = call;
  const theme = namedTheme(call);
  const model = modelOf(form);
  // A theme that lists no models accepts model 1 and no other.
  if (!(theme.modelIds.length > 0 ? theme.modelIds : [FIRST_MODEL]).includes(model.id)) {
    throw fieldRefusal('model', 'This theme is not drawn by this model.');
  }
  readCommon(form);
  // A code of -1 gives "girl" and -2 gives "boy"; any other number, such as a real character's id,
  // gives "solo".
  const somebody = RANDOM_PEOPLE[form.integer('avatar')] ?? 'solo';
  // For a theme with a character, "girl" and the words "rainy street" give "girl, rainy street"
  // followed by the words of the answers. Without a character the first part is false and gets
  // filtered out.
  const promptOf = (answers: readonly Answer[]) =>
    [theme.hasCharacter && somebody, theme.words, ...wordsOfAnswers(theme, answers)]
      .filter(Boolean)
      .join(', ');
  // The form has the answers twice: those from raw_json are kept for the history and make the raw
  // prompt, while those from json make the prompt that is drawn.
  const themeAnswers = readAnswers(call, 'raw_json', theme);
  // The form's beauty scope is read only if the theme sets none. The client has no say in the
  // size: a model with custom sizes gets 512 by 768, others 832 by 1216.
  const order: Order = {
    method: 'theme',
    model: model.id,
    themeId: theme.id,
    themeAnswers,
    prompt: promptOf(readAnswers(call, 'json', theme)),
    rawPrompt: promptOf(themeAnswers),
    beautyScope: theme.beautyScope ?? form.number('beauty_scope'),
    characterIds: theme.hasCharacter ? chosenIds(form) : [],
    ...(model.supports_custom_size ? OLDER_THEME_SIZE : THEME_SIZE),
  };
  // A character id sent for a theme without characters is ignored, even if it is unknown.
  const people = theme.hasCharacter ? chosenPeople(call) : [];
  return reserve(call, user, order, { people }, theme.price);
}

function createWithTwo(call: Call) {
  const user = requireUser(call);
  const { json, world } = call;
  const model = modelOf(json);
  if (!model.supports_multi_character) {
    throw fieldRefusal('model', 'This model draws one character only.');
  }
  const size = checkSize({ width: json.integer('width'), height: json.integer('height') }, model);
  // Items that aren't objects are dropped before the count, so they don't make a valid pair fail.
  const sides = json.list('character_data').filter(isRecord);
  // The order matters as well: layout 1 must come first and layout 2 second, and both the prompts
  // and the people follow it.
  if (sides.length !== 2 || sides[0]?.layout !== 1 || sides[1]?.layout !== 2) {
    throw fieldRefusal('character_data', 'Send the left and the right character.');
  }
  const characterIds = sides.map((side) => Number(side.character_id));
  // An unknown character stops the request here, before anything is charged.
  const people = characterIds.map((id) => personOf(call, id));
  // The shared prompt comes first, then each side's: "park", "red hat" and "blue coat" become
  // "park, red hat, blue coat".
  const order: Order = {
    method: 't2i',
    model: model.id,
    prompt: [json.text('whole_prompt'), ...sides.map((side) => String(side.prompt))].join(', '),
    rawPrompt: json.text('raw_character'),
    rawNegativePrompt: json.text('raw_negative_prompt'),
    steps: json.integer('steps'),
    scales: json.integer('scales'),
    beautyScope: json.number('beauty_scope'),
    characterIds,
    ...size,
  };
  return reserve(call, user, order, { people }, twoCharacterPrice(world));
}

async function createFromPicture(call: Call) {
  const user = requireUser(call);
  const { form, world } = call;
  const model = modelOf(form);
  // Only the multiples of 8 matter here; unlike text orders, the size needn't be one of those on
  // offer.
  const size = checkMultiples({ width: form.integer('width'), height: form.integer('height') });
  readCommon(form);
  const { path, bytes } = await readStored(world, form.text('s3'));
  const strength = form.integer('strength');
  // Recognition needs the picture's bytes, so it follows the read. Its result decides the price
  // below and is stored with the order.
  const guide = await guides(world).recognize(user.id, bytes);
  const order: Order = {
    method: 'i2i',
    model: model.id,
    prompt: form.text('prompt'),
    rawPrompt: form.text('raw_character'),
    rawNegativePrompt: form.text('raw_negative_prompt'),
    strength: strength / 100,
    guide,
    characterIds: chosenIds(form),
    ...size,
  };
  // The price takes the strength as sent, such as 60, while the order and the drawing use 0.6.
  // With a guide, the strength has no part in the price.
  const price = imageToImagePrice(world, model.id, guide ? undefined : strength);
  const source = { bytes, name: path, strength: strength / 100, guide };
  return reserve(call, user, order, { people: chosenPeople(call), source }, price);
}

/** The common part of all generations, after their requests were parsed. */
function reserve(
  call: Call,
  user: User,
  order: Order,
  painted: { people: readonly Look[]; source?: Drawing['source']; style?: Drawing['style'] },
  price: number,
) {
  const { world } = call;
  // With a limit of 3, a user with three waiting pictures is turned away and one with two is not.
  // Nothing from here to the reservation awaits, so parallel orders can't slip past the count.
  if (generations(world).waiting(user.id) >= settings(world).queueLimit) {
    return { error: 'Queue is over limit' };
  }
  // Both prompts are searched, since the words to be drawn and those the user wrote can differ. A
  // hit is returned as a normal answer with safe set to false, not thrown.
  const words = `${order.prompt} ${order.rawPrompt}`;
  if (sensitiveWord(words, STRONG).ng_word !== null) return { safe: false };
  // The last check, because it spends. Without a payment nothing is reserved.
  const payment = wallet(world).charge(user.id, price, requiredTickets(world, order.model));
  if (!payment) throw new Refusal(400, { message: 'You do not have ticket' });
  // An empty list of people becomes undefined, so the drawing can tell that none were chosen. The
  // seed text depends on the model alone.
  const drawing: Drawing = {
    prompt: order.prompt,
    width: order.width,
    height: order.height,
    people: painted.people.length > 0 ? painted.people : undefined,
    source: painted.source,
    style: painted.style,
    seed: `model ${order.model}`,
  };
  // The payment is stored with the generation, which keeps the link between a picture and what it
  // cost.
  const { pictureId } = generations(world).reserve(user.id, order, drawing, payment);
  const deed = order.method === 'theme' ? 'CREATE_THEME' : 'CREATE';
  return { picture_id: pictureId, safe: true, mission: missions(world).did(user.id, deed) };
}

/** Clients send style pictures even for a model that ignores them. */
async function chosenStyle({ form, world }: Call, model: AiModel): Promise<Drawing['style']> {
  // A missing field and stray commas both count as no pictures.
  const addresses = form.optionalText('style_source_image_urls')?.split(',').filter(Boolean) ?? [];
  if (addresses.length > MOST_STYLE_PICTURES) {
    throw fieldRefusal('style_source_image_urls', `Send at most ${MOST_STYLE_PICTURES} pictures.`);
  }
  // The limit above applies to every model, but a model without style transfer stops here, before
  // any file is read.
  if (addresses.length === 0 || !model.supports_style_transfer) return undefined;
  // Runs the reads at once but keeps the order of the addresses. One failed read fails the whole
  // order, still before any charge.
  const stored = await Promise.all(addresses.map((address) => readStored(world, address)));
  return styleOf(
    stored.map(({ bytes }) => bytes),
    form.number('style_extraction_scale'),
  );
}

/** Fields that every form must have, but which change nothing here. */
function readCommon(form: Fields): void {
  form.truth('has_ticket');
  form.integer('has_ticket_count');
  form.truth('is_translated');
  form.truth('is_translation_success');
  form.truth('is_ios');
}

function modelOf(fields: Fields): AiModel {
  const id = fields.integer('model');
  const model = aiModels.find((candidate) => candidate.id === id);
  if (!model) throw fieldRefusal('model', `Invalid pk "${id}" - object does not exist.`);
  return model;
}

function checkSize(size: Size, model: AiModel): Size {
  // Goes first, so it picks the message: 500 by 500 is refused for its multiples (500 / 8 = 62.5),
  // not as a size that isn't offered.
  checkMultiples(size);
  if (isOfferedSize(size, model.supports_custom_size)) return size;
  throw new Refusal(400, { message: 'this size is not available' });
}

function checkMultiples(size: Size): Size {
  // 832 passes as 104 * 8. Zero, negative numbers, fractions and NaN fail.
  const isGood = (side: number) => Number.isInteger(side) && side > 0 && side % 8 === 0;
  if (isGood(size.width) && isGood(size.height)) return size;
  throw new Refusal(400, { message: 'width and height must be multiples of 8' });
}

/**
 * Gives a list of one id or none, so an order without a character needs no special case.
 */
function chosenIds(form: Fields): readonly number[] {
  return form.has('character_id') ? [form.integer('character_id')] : [];
}

function chosenPeople(call: Call): readonly Look[] {
  return chosenIds(call.form).map((id) => personOf(call, id));
}

/**
 * Takes the look from the design at this moment, so a later redesign doesn't change a drawing
 * already ordered.
 */
function personOf(call: Call, characterId: number): Look {
  const character = characters(call.world).get(characterId);
  if (character) return lookOf(character.avatar.design);
  throw fieldRefusal('character_id', 'This character does not exist.');
}

function describe(call: Call, entry: Generation) {
  const { order, pictureId, upscaleStatus } = entry;
  // Until the picture is ready its addresses are null, but the rest of the order is already shown.
  const isReady = generations(call.world).isReady(entry);
  const [fullSize, compressed] = filesOfGeneration(entry);
  // If no theme is found, the name and the answers are null, while the id still comes from the
  // order.
  const theme = themeWithId(order.themeId);
  const picture = isReady ? call.fileUrl(fullSize) : null;
  // Two fields are positions in lists, so reordering those lists changes what clients read. For an
  // order from a picture, no guide gives type 0, "lines" 1 and "relief" 2; other methods give
  // null. Optional settings that the order lacks become null instead of disappearing from the
  // JSON.
  return {
    picture_id: pictureId,
    s3: picture,
    press_s3: isReady ? call.fileUrl(compressed) : null,
    edit_layer: null,
    raw_picture: picture,
    time: new Date(entry.orderedAt).toISOString(),
    upscale_status: upscaleStatuses.indexOf(upscaleStatus),
    generate_method: order.method,
    theme_id: order.themeId ?? null,
    theme_name: theme?.name ?? null,
    theme_input: theme ? describeAnswers(call, theme, order.themeAnswers ?? []) : null,
    data: {
      raw_character: order.rawPrompt,
      raw_negative_prompt: order.rawNegativePrompt ?? null,
      model: order.model,
      scales: order.scales ?? null,
      steps: order.steps ?? null,
      beauty_scope: order.beautyScope ?? null,
      width: order.width,
      height: order.height,
      i2itype: order.method === 'i2i' ? I2I_TYPES.indexOf(order.guide) : null,
      strength: order.strength ?? null,
    },
  };
}
