/*
 * Saves the personas of the caller's characters and lists characters to start a chat with.
 * Creating and changing a persona both end in save, one with JSON fields and the other with form
 * fields. The two lists of other people's characters share batch and differ only in the test they
 * pass to it. Clients page through those lists by sending back the time that the previous answer
 * gave them.
 */
import { fieldRefusal, notFound, Reply } from '../answers';
import type { Fields } from '../body';
import type { App, Call } from '../http';
import { maySeeCharacter } from '../world/character_audience';
import { type Character, characters, SCOPES } from '../world/characters';
import { chatRooms } from '../world/chat_rooms';
import { follows } from '../world/follows';
import { requireUser } from '../world/sessions';
import { describePersona, findOwn, iconUrl } from './characters';

const BATCH_SIZE = 4;

/** The personas of characters, and the lists of characters to chat with. */
export function register(app: App): void {
  app.post('/chat/charactersetting/', (call) => {
    const character = findOwn(call, call.json.integer('character_id'));
    // A character has at most one persona, so creating a second one is refused; changes go through
    // the PATCH route.
    if (character.persona) throw fieldRefusal('character_id', 'This field must be unique.');
    return new Reply(201, save(call, character, call.json));
  });

  app.patch('/chat/charactersetting/:id/', (call) => {
    const character = findOwn(call, call.form.integer('character_id'));
    // The form names the character and the path names the persona. They have to belong together,
    // and a character without a persona is not found.
    if (String(character.persona?.id) !== call.params.id) throw notFound();
    return save(call, character, call.form);
  });

  app.post('/character/list/notroom/', (call) => {
    const { id } = requireUser(call);
    return {
      characters: characters(call.world)
        .of(id)
        .filter((character) => !chatRooms(call.world).between(id, character))
        .map((character) => ({
          ...describePersona(call, character),
          s3: iconUrl(call, character),
        })),
    };
  });

  app.get('/character/others/latest/', (call) => ({
    latest_characters: batch(call, () => true),
  }));

  app.get('/character/others/following/', (call) => ({
    following_characters: batch(call, ({ ownerId }) =>
      follows(call.world).has(requireUser(call).id, ownerId),
    ),
  }));
}

function save(call: Call, character: Character, fields: Fields) {
  // The field holds a position in SCOPES. A number outside the list, or text that is no number,
  // finds no scope and is refused before anything is saved.
  const scope = SCOPES[Number(fields.text('is_public'))];
  if (!scope) throw fieldRefusal('is_public', 'This is not a valid choice.');
  // Sentences arrive joined by "$": "Hi$Bye" gives two. Empty text needs its own case below,
  // because splitting it would give one empty sentence.
  const sentences = fields.text('sample_sentence');
  characters(call.world).savePersona(character, fields.text('avatar_name'), {
    scope,
    sentences: sentences === '' ? [] : sentences.split('$'),
    personality: fields.text('personality'),
    profile: fields.text('character_profile'),
    language: fields.text('language'),
  });
  const { order } = character;
  // Described after saving, so the answer shows the new values. The character with order 0 is the
  // main one.
  return { ...describePersona(call, character), is_use: true, is_main: order === 0, order };
}

/** Other people's characters that are older than the query's cursor, newest first. */
function batch(call: Call, belongs: (character: Character) => boolean) {
  const viewer = requireUser(call);
  const cursor = call.query.get('last_acquired_time');
  // Refuses a cursor whose "+" was not encoded and has become a space.
  const before = cursor ? Date.parse(cursor) : Number.POSITIVE_INFINITY;
  if (Number.isNaN(before)) throw fieldRefusal('last_acquired_time', 'Datetime has wrong format.');
  // Filters before it cuts, so a batch is short only when fewer than four characters are left. The
  // comparison with the cursor is strict, which keeps the last character of one batch out of the
  // next.
  const found = characters(call.world)
    .all()
    .filter((character) => character.ownerId !== viewer.id && character.createdAt < before)
    .filter((character) => belongs(character) && maySeeCharacter(call.world, viewer.id, character))
    .sort((a, b) => b.createdAt - a.createdAt)
    .slice(0, BATCH_SIZE);
  // The oldest character of this batch supplies the next cursor. An empty batch has none and
  // answers null.
  const last = found.at(-1);
  return {
    characters: found.map((character) => describePersona(call, character)),
    acquired_time: last ? new Date(last.createdAt).toISOString().replace('Z', '+00:00') : null,
  };
}
