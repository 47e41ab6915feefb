import { forbidden, notFound, OK } from '../answers';
import type { App, Call } from '../http';
import { hasPicture } from '../pictures/option_picture';
import type { DesignOption } from '../seed/design_options';
import { type Character, characters, portraitPath } from '../world/characters';
import { requireUser } from '../world/sessions';
import { namedUser, users } from '../world/users';

export function register(app: App): void {
  app.get('/character/list/', (call) => list(call, requireUser(call).id));

  // Somebody else's characters are asked for without the closing slash.
  app.get('/character/list', (call) => {
    requireUser(call);
    return list(call, namedUser(call.world, call.query.get('username')).id);
  });

  app.post('/character/detail/', (call) => {
    requireUser(call);
    return describe(call, find(call, 'character_id'));
  });

  app.post('/character/cover/', (call) => {
    const character = findOwn(call, 'character_id');
    character.cover = call.form.text('cover_image');
    return OK;
  });

  app.post('/character/delete/', (call) => {
    characters(call.world).remove(findOwn(call, 'character_id'));
    return OK;
  });

  app.post('/character/change/', (call) => {
    const first = findOwn(call, 'character_id_1');
    characters(call.world).swap(first, findOwn(call, 'character_id_2'));
    return OK;
  });
}

function list(call: Call, ownerId: number) {
  return {
    characters: characters(call.world)
      .of(ownerId)
      .map((character) => ({
        character_id: character.id,
        charactersetting_id: character.settingId ?? null,
        avatar_id: character.avatar.id,
        s3: call.fileUrl(portraitPath(character, 'face')),
        avatar_name: character.name,
        is_main: character.order === 1,
        order: character.order,
        chatroom_id: null,
      })),
    character_register_limit_v2: characters(call.world).limit(ownerId),
  };
}

function describe(call: Call, character: Character) {
  const author = users(call.world).get(character.ownerId);
  return {
    character_id: character.id,
    is_main: character.order === 1,
    is_use: true,
    order: character.order,
    s3_1: call.fileUrl(portraitPath(character, 'standing')),
    s3_2: call.fileUrl(portraitPath(character, 'face')),
    s3_3: call.fileUrl(portraitPath(character, 'chibi')),
    avatar_name: character.name,
    cover_image: character.cover ?? null,
    charactersetting_id: character.settingId ?? null,
    author_name: author?.name ?? null,
    author_username: author?.username ?? null,
    chatroom_id: null,
    sample_sentence: character.sentences ?? null,
    personality: character.personality ?? null,
    character_profile: character.profile ?? null,
    is_public: character.isPublic ?? 0,
    language: character.language ?? 'en',
    avatar_id: character.avatar.id,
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

function find(call: Call, field: string): Character {
  const character = characters(call.world).get(call.form.integer(field));
  if (!character) throw notFound();
  return character;
}

export function findOwn(call: Call, field: string): Character {
  const user = requireUser(call);
  const character = find(call, field);
  if (character.ownerId === user.id) return character;
  throw forbidden();
}
