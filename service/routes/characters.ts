/*
 * Serves characters: lists, details, the posts they appear in, and changes by their owner. Ids
 * from a request go through one of two lookups, which either return the character or throw, so the
 * routes need no checks of their own. Changes are made directly on the character found or through
 * the store of characters. The describing functions turn characters and design options into the
 * field names the client expects, and some are exported for other routes.
 */
import { fieldRefusal, forbidden, notFound, OK } from '../answers';
import type { App, Call } from '../http';
import { nextPageOf, pageOf } from '../paging';
import { hasPicture } from '../pictures/option_picture';
import type { DesignOption } from '../seed/design_options';
import { maySeeCharacter } from '../world/character_audience';
import { type Character, characters, portraitPath, SCOPES } from '../world/characters';
import { chatRooms } from '../world/chat_rooms';
import { postsFor } from '../world/post_audience';
import { requireUser } from '../world/sessions';
import { namedUser, users } from '../world/users';
import { describePosts } from './post_description';

const POSTS_A_PAGE = 8;

export function register(app: App): void {
  app.get('/character/list/', (call) => list(call, requireUser(call).id));

  // The client asks for other people's characters without the closing slash.
  app.get('/character/list', (call) => {
    requireUser(call);
    return list(call, namedUser(call.world, call.query.get('username')).id);
  });

  app.post('/character/detail/', (call) =>
    describe(call, findVisible(call, call.form.integer('character_id'))),
  );

  app.get('/v3/picture/pictures/character/', (call) => {
    const { world, query } = call;
    // Visibility is settled before the display type is looked at. A missing id becomes 0, since
    // Number(null) is 0.
    const character = findVisible(call, Number(query.get('character_id')));
    const type = query.get('display_type');
    if (type !== 'author' && type !== 'others') {
      throw fieldRefusal('display_type', `"${type}" is not a valid choice.`);
    }
    // The second filter compares two booleans: "author" keeps posts by the character's owner,
    // "others" keeps the rest. The first compares by identity, so a post must hold the very object
    // the store returns.
    const found = postsFor(world, requireUser(call))
      .filter((post) => post.characters.includes(character))
      .filter((post) => (post.authorId === character.ownerId) === (type === 'author'));
    const nextPage = nextPageOf(call, found, POSTS_A_PAGE);
    // Copying the query keeps the character and display type in the link. On the last page the
    // number is null and the link is not used.
    const next = new URLSearchParams(query);
    next.set('page', String(nextPage));
    return {
      next: nextPage === null ? null : `${call.origin}${call.path}?${next}`,
      results: describePosts(call, pageOf(call, found, POSTS_A_PAGE)),
    };
  });

  app.post('/character/name/', (call) => {
    // The character found is the stored one, so assigning to it is the whole change. A failed
    // lookup throws before the name is read.
    findOwn(call, call.form.integer('character_id')).name = call.form.text('avatar_name');
    return OK;
  });

  app.post('/character/cover/', (call) => {
    const character = findOwn(call, call.form.integer('character_id'));
    character.cover = call.form.text('cover_image');
    return OK;
  });

  app.post('/character/delete/', (call) => {
    characters(call.world).remove(findOwn(call, call.form.integer('character_id')));
    return OK;
  });

  app.post('/character/change/', (call) => {
    // Both characters are looked up before the swap starts, so a foreign or unknown second id
    // leaves the order untouched.
    const first = findOwn(call, call.form.integer('character_id_1'));
    characters(call.world).swap(first, findOwn(call, call.form.integer('character_id_2')));
    return OK;
  });
}

/**
 * Two people matter here: the viewer decides which characters are shown, while the owner decides
 * whose they are and whose limit is reported.
 */
function list(call: Call, ownerId: number) {
  const viewer = requireUser(call);
  return {
    characters: characters(call.world)
      .of(ownerId)
      .filter((character) => maySeeCharacter(call.world, viewer.id, character))
      .map((character) => ({
        ...describeEntry(call, character),
        s3: iconUrl(call, character),
      })),
    character_register_limit_v2: characters(call.world).limit(ownerId),
  };
}

export function iconUrl(call: Call, character: Character): string {
  // An empty string tells the client that there is no icon yet; the field itself is always
  // present.
  return character.isIconPending ? '' : call.fileUrl(portraitPath(character, 'face'));
}

function describeEntry(call: Call, character: Character) {
  // The main character is simply the one at order 0. The chat room is the viewer's own with this
  // character, not the owner's, and null if there is none.
  return {
    character_id: character.id,
    charactersetting_id: character.persona?.id ?? null,
    avatar_id: character.avatar.id,
    avatar_name: character.name,
    is_main: character.order === 0,
    order: character.order,
    chatroom_id: chatRooms(call.world).between(requireUser(call).id, character)?.id ?? null,
  };
}

/** A persona includes its author, so a character without one has no author here. */
export function describePersona(call: Call, { id, name, cover, ownerId, persona }: Character) {
  const author = persona && users(call.world).get(ownerId);
  // A cover starting with a slash is a path and becomes a full address; another value is passed on
  // as stored. The public setting is sent as a position in SCOPES, so reordering that list would
  // change what clients read.
  return {
    character_id: id,
    avatar_name: name,
    cover_image: cover?.startsWith('/') ? call.fileUrl(cover) : (cover ?? null),
    charactersetting_id: persona?.id ?? null,
    author_name: author?.name ?? null,
    author_username: author?.username ?? null,
    sample_sentence: persona?.sentences ?? null,
    personality: persona?.personality ?? null,
    character_profile: persona?.profile ?? null,
    is_public: persona ? SCOPES.indexOf(persona.scope) : null,
    language: persona?.language ?? null,
  };
}

function describe(call: Call, character: Character) {
  // The two spread parts share a few fields, which come from the same values, so their order does
  // not matter. For a prompt, avatarprompt_order is its place in this design, whereas order
  // belongs to the option itself.
  return {
    ...describeEntry(call, character),
    ...describePersona(call, character),
    is_use: true,
    s3_1: call.fileUrl(portraitPath(character, 'standing')),
    s3_2: iconUrl(call, character),
    s3_3: call.fileUrl(portraitPath(character, 'chibi')),
    prompts: character.avatar.design.map((option, index) => ({
      ...describeOption(call, option),
      category: option.category,
      avatarprompt_order: index,
    })),
  };
}

export function describeOption(call: Call, option: DesignOption) {
  return {
    prompt_id: option.id,
    sub_category: option.tab,
    sub_sub_category: option.kind,
    order: option.order,
    name: option.name,
    explanatory_image: hasPicture(option) ? call.fileUrl(`/option/${option.id}.webp`) : null,
    gender: option.gender?.toUpperCase() ?? '',
  };
}

export function findVisible(call: Call, id: number): Character {
  const user = requireUser(call);
  const character = characters(call.world).get(id);
  // An unknown id gives notFound, while an existing character that is out of reach gives
  // forbidden.
  if (!character) throw notFound();
  if (maySeeCharacter(call.world, user.id, character)) return character;
  // The settings of an existing room must keep showing its character.
  if (chatRooms(call.world).between(user.id, character)) return character;
  throw forbidden();
}

export function findOwn(call: Call, id: number): Character {
  // Builds on the lookup for viewing, so an unknown id is still notFound, and a character that is
  // visible but owned by someone else is forbidden.
  const character = findVisible(call, id);
  if (character.ownerId === requireUser(call).id) return character;
  throw forbidden();
}
