/*
 * Lets clients choose options for a character, have the design drawn, and register it as a new or
 * redesigned character. A design is usually drawn first; the confirming and registering routes
 * then take the options again with the id of that picture. Confirming gives an avatar id, which
 * the register route redeems together with a name. Quick registration skips that step, and
 * creation from a picture derives the design from an upload and answers before the character
 * exists.
 */
import { fieldRefusal, notFound, OK } from '../answers';
import { namedAccount } from '../control';
import type { App, Call } from '../http';
import { hasPicture, optionPicture } from '../pictures/option_picture';
import { lookInPicture } from '../pictures/read_look';
import {
  categories,
  categoryNames,
  type DesignOption,
  designOptions,
  optionsIn,
} from '../seed/design_options';
import { characters } from '../world/characters';
import { type Design, defaultDesign, designOf } from '../world/design';
import { designing } from '../world/designing';
import { notices } from '../world/notices';
import { requireUser } from '../world/sessions';
import { settings } from '../world/settings';
import { describeOption, findOwn } from './characters';
import { readStored } from './inputs';
import { picture } from './storage';

/**
 * The picture id that clients send for a new design's first appearance, which was never ordered.
 */
const NO_PICTURE = 'null';
/**
 * Counted in graphemes, so an emoji made of several code points counts as one character.
 */
const LONGEST_NAME = 15;

/** Designing a character. Guests may use the catalogue and order drawings. */
export function register(app: App): void {
  app.get('/character/prompts/', (call) =>
    Object.fromEntries(
      categoryNames.map((name) => [name, optionsIn(name).map((o) => describeOption(call, o))]),
    ),
  );

  app.get('/option/:file', async ({ params }) => {
    // The name is compared with those of known options, so the path parameter itself never becomes
    // a file path.
    const option = designOptions.find(({ id }) => params.file === `${id}.webp`);
    if (!option || !hasPicture(option)) throw notFound();
    return picture(await optionPicture(option));
  });

  app.post('/character/avatar-create/', ({ world, json }) => {
    // Ids come from JSON as they are and are compared strictly, so the text "5" doesn't match the
    // option 5.
    const design = readDesign((field) => json.list(field));
    return { picture_id: designing(world).draw(design, 'standing') };
  });

  app.post('/character/design-confirm/', (call) => {
    const user = requireUser(call);
    const design = readDrawnDesign(call);
    const avatar = designing(call.world).confirm(user.id, design);
    // Confirming also orders a second drawing of the same design, so the answer has a new picture
    // id.
    return { avatar_id: avatar.id, picture_id: designing(call.world).draw(design, 'chibi') };
  });

  app.post('/character/design-register/', registerDesign);

  app.post('/character/quick-register/', (call) => {
    const user = requireUser(call);
    const design = readDrawnDesign(call);
    const all = characters(call.world);
    // Refuses by throwing, so it must come before the avatar is made.
    designing(call.world).checkAllowance(user.id);
    const { character, mission } = all.register(user, user.name, all.newAvatar(design));
    return { character_id: character.id, mission };
  });

  app.post('/character/avatar-create-from-image/', createFromPicture);

  app.post('/avatar/generate_counts', (call) => ({
    generate_count: designing(call.world).usedToday(requireUser(call).id),
  }));

  app.post('/_control/designs', (call) => {
    designing(call.world).setUsedToday(namedAccount(call).id, call.json.integer('count'));
    return OK;
  });
}

function registerDesign(call: Call) {
  const user = requireUser(call);
  const { form, world } = call;
  const name = form.text('avatar_name');
  const redesigned = form.has('character_id')
    ? findOwn(call, form.integer('character_id'))
    : undefined;
  // Renaming has no limit, so a longer name can already exist: a redesign keeps it.
  if (name !== redesigned?.name && [...new Intl.Segmenter().segment(name)].length > LONGEST_NAME) {
    throw fieldRefusal('avatar_name', `Ensure this has no more than ${LONGEST_NAME} characters.`);
  }
  // The avatar exists only inside this callback, and what the callback returns is the response. A
  // redesign keeps the character's id and has no mission to report.
  return designing(world).redeem(user.id, form.integer('avatar_id'), (avatar) => {
    if (redesigned) {
      characters(world).redesign(redesigned, name, avatar);
      return { character_id: redesigned.id, mission: null };
    }
    const { character, mission } = characters(world).register(user, name, avatar);
    return { character_id: character.id, mission };
  });
}

async function createFromPicture(call: Call) {
  const user = requireUser(call);
  const { world, json } = call;
  const all = characters(world);
  const { bytes } = await readStored(world, json.text('s3_url'));
  const look = await lookInPicture(bytes).catch(() => {
    throw fieldRefusal('s3_url', 'Upload a valid image.');
  });
  // The checks and the count follow the last await in one go, so two requests at once can't both
  // pass on the same remaining allowance.
  designing(world).checkAllowance(user.id);
  all.checkRoom(user.id);
  // Counted when the order is accepted, so one that fails later has been counted too.
  designing(world).count(user.id);
  // Settled now, although the user is told only after the wait.
  const fails = designing(world).fails();
  // The clock takes milliseconds, so a setting of 8 seconds becomes 8000. The response doesn't
  // wait for this; the user learns the outcome from a notice.
  world.clock.after(settings(world).pictureSeconds * 1000, () => {
    const to = user.id;
    // The character list may have filled up in the meantime.
    if (fails || !all.hasRoom(to)) return notices(world).tell({ to }, { kind: 'characterFailed' });
    const { character } = all.register(user, user.name, all.newAvatar(designOf(look)));
    notices(world).tell({ to }, { kind: 'characterFromPicture', characterId: character.id });
  });
  return OK;
}

/**
 * The form has a field of comma-separated ids for each category, and the picture that was drawn.
 */
function readDrawnDesign({ form, world }: Call): Design {
  // "3,7," becomes [3, 7]. Without the filter, an empty part would turn into the id 0. Text that
  // isn't a number becomes NaN, which matches no option.
  const design = readDesign((field) => form.text(field).split(',').filter(Boolean).map(Number));
  const pictureId = form.text('picture_id');
  // The options have been checked by now, so invalid ids are refused even though the default
  // design replaces them.
  if (pictureId === NO_PICTURE) return defaultDesign;
  if (designing(world).hasDrawn(pictureId)) return design;
  throw fieldRefusal('picture_id', 'This picture does not exist.');
}

function readDesign(idsOf: (field: string) => readonly unknown[]): Design {
  // The result is one flat list in the order of the categories, whatever order the request's
  // fields have.
  return categoryNames.flatMap((category) => {
    const field = category.toLowerCase();
    const ids = idsOf(field);
    const [least, most] = categories[category];
    // Both limits are allowed values: with 0 to 2 options, two ids pass and three are refused.
    if (ids.length < least || ids.length > most) {
      throw fieldRefusal(field, `Choose from ${least} to ${most} options.`);
    }
    return ids.map((id): DesignOption => {
      // Searches this category only, so an id that belongs to another category is refused.
      const option = optionsIn(category).find((offered) => offered.id === id);
      if (option) return option;
      throw fieldRefusal(field, `Invalid pk "${id}" - object does not exist.`);
    });
  });
}
