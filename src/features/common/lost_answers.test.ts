/*
 * Checks what changes report when their answer is lost, when they fail and when they are tried
 * again. The table `changes` pairs a name and a request path with a `prepare` step, which sets the
 * scene and returns the change as a function. Five tests run the table or a part of it: they lose
 * one answer, answer with status 500, cut the connection, block other requests, or ask for a
 * reward twice. Preparing and changing are separate calls so that a test can disturb the network
 * in between, and `isDone` judges the outcome.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { requestDeletion } from '@/features/auth/data/leaving_requests';
import { setNewPassword } from '@/features/auth/data/password_reset_requests';
import { confirmCode, requestAccount } from '@/features/auth/data/sign_up_requests';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { isLoaded } from '@/features/character/domain/character_detail';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider, loadedCharacters } from '@/features/character/state/characters';
import { getCharacterPrompt } from '@/features/character_generate/data/catalogue';
import { CharacterGenerateRepository } from '@/features/character_generate/data/character_generate_repository';
import { beginDesign } from '@/features/character_generate/state/begin_design';
import { currentEntry } from '@/features/character_generate/state/design_state';
import { guestDesign } from '@/features/character_generate/state/held_design';
import { requestChatRefill } from '@/features/chat/data/chat_count_repository';
import { chatRoomRepositoryProvider } from '@/features/chat/data/chat_room_repository';
import { chatMessagesProvider, deleteChatHistory } from '@/features/chat/state/chat_messages_state';
import { postCommentsProvider } from '@/features/comment/state/post_comments';
import { requestedPicture } from '@/features/gen_common/domain/requested_picture';
import { generateHistoryRepositoryProvider } from '@/features/gen_common/history/data/generate_history_repository';
import { beginOrder } from '@/features/gen_common/state/picture_order';
import { requestUpscale, upscaleChange } from '@/features/gen_common/upscale/data/upscale_requests';
import { requestInviteMissions, requestInviteReward } from '@/features/invite/data/invite_requests';
import { requestRewardGrant } from '@/features/level/data/reward_requests';
import { answerFollowRequest } from '@/features/notifications/data/received_follow_requests_repository';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { requestPostDeletion } from '@/features/post/data/request_post_deletion';
import {
  addPostToCollection,
  removePostFromCollection,
} from '@/features/post_collection/state/adding_posts';
import {
  deleteCoCollector,
  inviteCoCollector,
  updateCoCollector,
} from '@/features/post_collection/state/collectors';
import {
  acceptInvitation,
  acceptInviteLink,
  denyInvitation,
} from '@/features/post_collection/state/invitations';
import {
  createPostCollection,
  deletePostCollection,
  updatePostCollection,
} from '@/features/post_collection/state/post_collections';
import { postPicturePost } from '@/features/posting/data/post_picture_post';
import { requestFollowChange } from '@/features/profile/data/people_repository';
import { requestProfileEdit } from '@/features/profile/data/profile_edit_requests';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { privacySettingsProvider } from '@/features/profile/state/privacy_settings';
import { missionRepositoryProvider } from '@/features/quest/data/mission_repository';
import { claimReward } from '@/features/quest/state/missions';
import { type Result, resultOf, valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { chatCounts } from '../../../service/world/chat_counts';
import { follows } from '../../../service/world/follows';
import { mailbox } from '../../../service/world/mail';
import { signUp } from '../../../service/world/sign_up';
import { seededUser } from '../../../service/world/users';

/**
 * Some tests call it a second time, as a user's next try, so it has to work more than once after a
 * single `prepare`.
 */
type Change = () => Promise<Result<unknown>>;

let client: TestClient;
beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
  // The profile is read here, while requests still get through.
  await getMyProfile(client.ref);
});
afterEach(() => {
  // Takes off the stubs of `fetch` before the client closes, also after a test that failed while
  // it was offline.
  vi.unstubAllGlobals();
  return client.close();
});

/**
 * A function and not a value, because `client` is replaced before each test.
 */
const world = () => client.service.world;
const idOf = (username: string) => seededUser(world(), username).id;

/**
 * The signed-in account needs at least one picture in its history, or the callers get undefined.
 */
async function newestPicture(ref: Ref) {
  const repository = ref.read(generateHistoryRepositoryProvider);
  return valueOrThrow(await repository.getGenerateHistories(1))[0]!;
}

/**
 * `first` is there to be replied to, so the post `most-liked` must have at least one comment.
 */
async function comments(ref: Ref) {
  const provider = postCommentsProvider('most-liked');
  client.ref.listen(provider, () => {});
  const [first] = (await ref.future(provider)).comments;
  return { notifier: ref.notifier(provider), first: first! };
}

/**
 * Resolves once the details are loaded. Until then `expect.poll` reads the state again and again,
 * and it fails the test if that takes too long.
 */
async function detailsOf(characterId: number) {
  const provider = characterDetailsProvider(characterId);
  client.ref.listen(provider, () => {});
  await expect.poll(() => isLoaded(client.ref.read(provider))).toBe(true);
  return client.ref.notifier(provider);
}

/**
 * The guest of the invitation below, which adds the `role`.
 */
const kaze = { username: 'kaze99', contentId: 'kaze99', name: '', iconUrls: [] };

const collectionChanges: Record<string, (ref: Ref) => ReturnType<Change>> = {
  'new title': (ref) => updatePostCollection(ref, 'quiet-skies', { name: 'New', caption: '' }),
  deletion: (ref) => deletePostCollection(ref, 'quiet-skies'),
  'new post': (ref) => addPostToCollection(ref, 'quiet-skies', 'most-liked'),
  'removed post': (ref) => removePostFromCollection(ref, 'quiet-skies', 'hana-clouds'),
  'invited guest': (ref) => inviteCoCollector(ref, 'someday', { ...kaze, role: 'inviting' }),
  'new co-owner': (ref) => updateCoCollector(ref, 'quiet-skies', 'kaze99', 'coOwner'),
  'removed curator': (ref) => deleteCoCollector(ref, 'quiet-skies', 'kaze99'),
  'leaving co-owner': (ref) => deleteCoCollector(ref, 'moonlight', 'hana_draws'),
  'accepted invitation': (ref) => acceptInvitation(ref, 'night-city'),
  'declined invitation': (ref) => denyInvitation(ref, 'night-city'),
  'new member by link': (ref) => acceptInviteLink(ref, 'deep-woods', 'into-the-woods'),
};

/**
 * Throws if the rooms can't be read or none of them belongs to Mio, so a broken setup isn't
 * mistaken for a failed change.
 */
async function roomOfMio(ref: Ref): Promise<string> {
  const { rooms } = valueOrThrow(await ref.read(chatRoomRepositoryProvider).getChatRooms());
  return rooms.find(({ avatarName }) => avatarName === 'Mio')!.roomId;
}

/** A change and the path of its request. `prepare` does what has to happen before it. */
const changes: readonly [what: string, path: string, prepare: (ref: Ref) => Promise<Change>][] = [
  [
    'an upscale',
    '/upscale/',
    async (ref) => {
      const { pictureId } = await newestPicture(ref);
      return () => requestUpscale(ref, pictureId, 0);
    },
  ],
  ...[true, false].map((isTaken): (typeof changes)[number] => [
    `an upscale that is ${isTaken ? 'taken' : 'dropped'}`,
    '/upscale/change/',
    async (ref) => {
      const { pictureId } = await newestPicture(ref);
      await requestUpscale(ref, pictureId, 0);
      // Time passes on the service's clock without the test waiting, so that the upscale requested
      // above can finish before it is taken or dropped.
      world().clock.advance(60_000);
      return () => upscaleChange(ref, pictureId, isTaken);
    },
  ]),
  [
    'a picture like the one before',
    '/picture/create/',
    async (ref) => {
      // The text as it was typed. `method` repeats it as `rawText` and has the translation, `cat`,
      // as its `prompt`.
      const cat = requestedPicture('', 't2i', { aiModelId: 3, rawPrompt: '猫' });
      const method = {
        kind: 't2i',
        aiModelId: 3,
        hasTicket: true,
        steps: 28,
        scale: 7,
        beautyScope: 100,
        size: '832,1216',
        prompt: 'cat',
        rawText: '猫',
        negativePrompt: '',
        rawNegativePrompt: '',
        isDefaultNegativePrompts: true,
        isTranslationSuccess: true,
        styleTransferSourceImageUrls: '',
        styleTransferScale: 0.6,
      } as const;
      // An identical picture is ordered before the tested one. After a lost answer, finding a
      // picture like this therefore doesn't prove that the second order was carried out.
      await beginOrder(ref, cat, '').send(method);
      // A call begins a new order instead of sending the earlier one again.
      return () => beginOrder(ref, cat, '').send(method);
    },
  ],
  [
    'a post',
    '/picture/post/',
    async (ref) => {
      const picture = await newestPicture(ref);
      const draft = { picture, caption: '', hashtags: [], promptStatus: 1, isPostX: false };
      return () => postPicturePost(ref, draft);
    },
  ],
  [
    "a post's deletion",
    '/picture/delete/',
    async (ref) => () => requestPostDeletion(ref, 'hana-rain'),
  ],
  [
    "a post's new caption",
    '/picture/update/hana-rain/',
    async (ref) => {
      const settings = { pictureId: 'hana-rain', caption: 'Wet', hashtags: [], promptStatus: 1 };
      return () => ref.read(postRepositoryProvider).updatePostSettings(settings);
    },
  ],
  [
    'a pin that is taken off',
    '/v2/picture/pin/lift/',
    async (ref) => () => ref.read(postRepositoryProvider).unPinPicture('hana-first'),
  ],
  ['a follow', '/follow/', async (ref) => () => requestFollowChange(ref, 'follow', 'budi.senja')],
  [
    'an answer to a follow request',
    '/received-follow-requests/accept/',
    async (ref) => {
      // Written straight into the service's world, because the request comes from another user
      // than the one who is signed in.
      follows(world()).set(idOf('budi.senja'), idOf('hana_draws'), 'requested');
      return () => answerFollowRequest(ref, 'accept', 'budi.senja');
    },
  ],
  [
    'a comment',
    '/comment/post/',
    async (ref) => {
      const { notifier } = await comments(ref);
      return () => notifier.postComment('So bright!');
    },
  ],
  [
    'a reply',
    '/comment/post/',
    async (ref) => {
      const { notifier, first } = await comments(ref);
      return () => notifier.postReply(first.commentId, 'So bright!', undefined);
    },
  ],
  [
    "a comment's deletion",
    '/comment/delete/',
    async (ref) => {
      const { notifier } = await comments(ref);
      // The comment to delete is posted first, so it is the user's own and its deletion doesn't
      // depend on seeded comments.
      const comment = valueOrThrow(await notifier.postComment('Too soon'));
      return () => notifier.deleteComment(comment);
    },
  ],
  [
    'a chat message',
    '/chat/post/accept/',
    async (ref) => {
      const room = chatMessagesProvider(await roomOfMio(ref));
      client.ref.listen(room, () => {});
      // `prepare` ends when the messages have been loaded, so that sending doesn't overlap with
      // the first read of the room.
      await expect.poll(() => ref.read(room).fetchStatus.kind).toBe('data');
      return () => ref.notifier(room).sendChatMessage('Good morning');
    },
  ],
  [
    'a corrected reply',
    '/chat/chat/*',
    async (ref) => {
      const room = chatMessagesProvider(await roomOfMio(ref));
      client.ref.listen(room, () => {});
      await expect.poll(() => ref.read(room).fetchStatus.kind).toBe('data');
      // Looks for a message that isn't the user's own, as it is a reply that gets corrected. The
      // room must already hold one.
      const { chatId } = ref.read(room).items.find(({ isMe }) => !isMe)!;
      return () =>
        resultOf(async () => {
          // `feedbackToMessage` reports success as a truth value and not as a `Result`. Throwing
          // on a false one lets `resultOf` turn it into a failure that `isDone` understands.
          if (!(await ref.notifier(room).feedbackToMessage(chatId, 'Two daisies')))
            throw new Error();
        });
    },
  ],
  [
    "a chat's deletion",
    '/chat/archive/',
    async (ref) => {
      const roomId = await roomOfMio(ref);
      // `resultOf` wraps a function that returns no `Result` of its own, so that this change can
      // be judged like the others.
      return () => resultOf(() => deleteChatHistory(ref, roomId));
    },
  ],
  [
    'more chat messages',
    '/chat/user_chat_counts/refill_chat_count/',
    async (ref) => {
      // Sets up the count that the refill depends on. `dependent` below lists this change, since
      // it isn't sent when its reads fail.
      chatCounts(world()).change(idOf('hana_draws'), 150);
      return () => requestChatRefill(ref);
    },
  ],
  [
    "a quest's reward",
    '/quest/mission_states/*',
    async (ref) => {
      const missions = ref.read(missionRepositoryProvider);
      // Found by its state and not by a fixed id: the mission is achieved, and its reward is still
      // to be received. If there is none, `open!` throws when the change is called.
      const open = valueOrThrow(await missions.getMissionsList()).find(
        ({ missionState, rewardReceived }) => missionState === 'achieved' && !rewardReceived,
      );
      return () => claimReward(ref, open!.missionId!);
    },
  ],
  [
    "an invitation's reward",
    '/invite/missions/3/receive/',
    async (ref) => {
      // The path above contains a fixed 3, so the mission found here has to have that id. With
      // another one, the request would miss the path at which the tests lose or replace the
      // answer.
      const open = (await requestInviteMissions(ref)).find(
        ({ status, rewardReceived }) => status === 'achieved' && !rewardReceived,
      );
      return () => requestInviteReward(ref, open!.id);
    },
  ],
  ["a level's reward", '/reward/grant/', async (ref) => () => requestRewardGrant(ref, 10)],
  [
    'a character',
    '/character/design-register/',
    async (ref) => {
      // The order matters: a design has to be begun before `currentEntry` can return it, and
      // confirming it yields the `avatarId` and the `distortingImage` that the registration sends.
      beginDesign(ref, guestDesign, await getCharacterPrompt(ref));
      const designs = new CharacterGenerateRepository(ref);
      const { avatarId, distortingImage } = valueOrThrow(
        await designs.confirmCharacterDesign(currentEntry(ref, guestDesign)!),
      );
      const names = { avatarId: avatarId!, avatarName: 'Nami', characterId: undefined };
      return () => designs.registerCharacterDesign({ ...names, distortingImage });
    },
  ],
  [
    'a first character',
    '/character/quick-register/',
    async (ref) => {
      // A first character needs an account without any, and the one that `beforeEach` signs in has
      // some already.
      await client.signIn('new@example.com');
      beginDesign(ref, guestDesign, await getCharacterPrompt(ref));
      return () =>
        new CharacterGenerateRepository(ref).quicklyRegisterCharacter(
          currentEntry(ref, guestDesign)!,
        );
    },
  ],
  [
    'a character from a picture',
    '/character/avatar-create-from-image/',
    async (ref) => {
      const picture = `${client.settings.storageHost}/character/default/standing.webp`;
      return () => new CharacterGenerateRepository(ref).createCharacterFromImage(picture);
    },
  ],
  [
    "a character's cover",
    '/character/cover/',
    async () => {
      const details = await detailsOf(3);
      return () => resultOf(() => details.changeCover('https://example.com/sea.png'));
    },
  ],
  [
    'a first persona',
    '/chat/charactersetting/',
    async () => {
      const details = await detailsOf(3);
      return () => details.savePersona({ personality: 'Stern.' });
    },
  ],
  [
    "a character's deletion",
    '/character/delete/',
    async (ref) => () => ref.read(characterRepositoryProvider).deleteCharacter(1),
  ],
  [
    'a new main character',
    '/character/change/',
    async (ref) => {
      ref.listen(charactersProvider, () => {});
      const [main, next] = (await loadedCharacters(ref)).characters;
      // The ids are fixed here, so a second call names the same pair. Carrying out the swap twice
      // would bring back the old order, so it matters that `madeOnce` lists this change.
      const swap = [main!.characterId, next!.characterId] as const;
      return () => resultOf(() => ref.notifier(charactersProvider).changeOrder([swap]));
    },
  ],
  [
    'a collection',
    '/collection/',
    async (ref) => () => createPostCollection(ref, { name: 'Rain', caption: '' }, []),
  ],
  ...Object.entries(collectionChanges).map(([what, change]): (typeof changes)[number] => [
    `a collection's ${what}`,
    '/collection/*',
    async (ref) => () => change(ref),
  ]),
  [
    'a new user name',
    '/profile/edit/',
    async (ref) => {
      const profile = { username: 'hana_paints', name: 'Hana', bio: '', link: '' };
      return () => requestProfileEdit(ref, profile, { year: 2000, month: 1, day: 1 });
    },
  ],
  [
    'a new password',
    '/api/password_reset/confirm/',
    async (ref) => {
      // The service sends the mail, and the token is then taken from its link, as it would reach a
      // user.
      signUp(world()).sendReset(seededUser(world(), 'hana_draws'), '');
      // The link is decoded as a whole before it is split, so `token=` is found even if it was
      // encoded. All that follows counts as the token, which therefore has to come last, and the
      // first mail in the box has to be the one just sent.
      const token = decodeURIComponent(mailbox(world()).mails[0]!.link!).split('token=')[1]!;
      return () => setNewPassword(ref, token, 'another-demo');
    },
  ],
  [
    "a new account's code",
    '/confirmcode/',
    async (ref) => {
      const account = { email: 'nami@example.com', password: 'velmora-demo' };
      // Requesting the account is what sends the mail with the code, so it has to come before the
      // mailbox is read.
      await requestAccount(ref, account.email, account.password, 'en');
      const { code } = mailbox(world()).mails[0]!;
      return () => confirmCode(ref, { ...account, code: code!, inviteCode: '' });
    },
  ],
  [
    "an account's deletion",
    '/user/delete/',
    async (ref) => () => requestDeletion(ref, 'member@example.com'),
  ],
  [
    'a private account',
    '/user/privacy/',
    async (ref) => {
      client.ref.listen(privacySettingsProvider, () => {});
      // Waits for the settings, so that the choice changes a value that is already loaded.
      await ref.future(privacySettingsProvider);
      return () => ref.notifier(privacySettingsProvider).choose('isPrivate', true);
    },
  ],
];

/** Some requests return a named refusal like an answer. */
const refusals: readonly unknown[] = ['invalidCode', 'refused', 'ticketOver', 'unknownToken'];

/**
 * A `Result` that is ok isn't enough: a refusal can come back as its value, either as a plain
 * string or as the `kind` of an object.
 */
function isDone(outcome: Result<unknown>): boolean {
  if (!outcome.ok) return false;
  // `Object` makes any value fit for destructuring. `{ kind: 'ticketOver' }` gives its kind, while
  // the string 'refused' has none, so the default, the string itself, is compared. Undefined
  // becomes an empty object, matches no refusal and counts as done.
  const { kind = outcome.value } = Object(outcome.value) as { kind?: unknown };
  return !refusals.includes(kind);
}

test.each(changes)('%s whose answer is lost counts as done, and is sent once', async (...row) => {
  const [, path, prepare] = row;
  const change = await prepare(client.ref);
  // Forgets the requests of `prepare`, as some of them go to the same path as the change, such as
  // the first of the two pictures.
  client.service.requests.clear();
  client.loseAnswer(path);
  expect(isDone(await change())).toBe(true);
  // A request whose answer was lost is recorded with status 0. A second one would mean that the
  // change was sent again.
  const sent = client.service.requests.received.filter(({ status }) => status === 0);
  expect(sent).toHaveLength(1);
});

// The counterpart of the test above: here the change was not made, so a client that looks for the
// effect of its request must not find one and report success.
test.each(changes)('%s that the service could not make has failed', async (_, path, prepare) => {
  const change = await prepare(client.ref);
  client.answer(path, 500);
  expect(isDone(await change())).toBe(false);
});

/** Loses the answer to the next change at a path, and all requests after it. */
function disconnectAt(path: string): () => void {
  const { fetch } = globalThis;
  let isOnline = true;
  vi.stubGlobal('fetch', async (...[address, options]: Parameters<typeof fetch>) => {
    // While online, the request is sent before anything is thrown, so the service does carry out
    // the change whose answer gets lost.
    const answer = isOnline ? await fetch(address, options) : undefined;
    isOnline &&= options?.method === 'GET' || !String(address).includes(path.replace('*', ''));
    if (isOnline && answer) return answer;
    // `fetch` rejects with a `TypeError` when there is no connection, so the client sees the usual
    // kind of error.
    throw new TypeError('Failed to fetch');
  });
  return () => vi.stubGlobal('fetch', fetch);
}

// Later, a deletion looks like an expired session.
const untold = "an account's deletion";

/** They cost or create something, so the next try must not make them again. */
const madeOnce = [
  'an upscale',
  'a picture like the one before',
  'a comment',
  'a reply',
  'a chat message',
  'more chat messages',
  'a character',
  'a first character',
  'a new main character',
  'a collection',
];

// The first try reaches the service, but the client can't learn of it. The next one meets a change
// that is already made, and must not pass the service's objection on as a refusal.
test.each(changes.filter(([what]) => what !== untold))(
  '%s whose answer is lost with the connection is not refused at the next try',
  async (...row) => {
    const [what, path, prepare] = row;
    const change = await prepare(client.ref);
    client.service.requests.clear();
    const reconnect = disconnectAt(path);
    // Without a connection the client can't find out what became of its request, so it must not
    // claim success.
    expect(isDone(await change())).toBe(false);
    reconnect();
    expect(isDone(await change())).toBe(true);
    // Counts the changes that the service accepted at exactly this path; a repeated request that
    // it refused with 400 or more doesn't count. A path with `*` matches nothing here, which does
    // no harm, as the changes in `madeOnce` have none.
    const made = client.service.requests.received.filter(
      (request) => request.method !== 'GET' && request.path === path && request.status! < 400,
    );
    if (madeOnce.includes(what)) expect(made).toHaveLength(1);
  },
);

/** What they read decides whether they are sent at all. */
const dependent = [untold, 'more chat messages'];

test.each(changes)(
  '%s is made although nothing can be read, unless it depends on that',
  async (what, path, prepare) => {
    const change = await prepare(client.ref);
    // The connection is limited after `prepare`, which needs its reads.
    const { fetch } = globalThis;
    const sent = new RegExp(`${path.replace('*', '.*')}$`);
    vi.stubGlobal('fetch', async (...[address, options]: Parameters<typeof fetch>) => {
      if (sent.test(String(address))) return fetch(address, options);
      throw new TypeError('Failed to fetch');
    });
    // For the changes in `dependent` this expects a failure, and not merely tolerates one.
    expect(isDone(await change())).toBe(!dependent.includes(what));
  },
);

// Chosen by the end of the name, so a new entry takes part if its name ends in `'s reward`.
test.each(changes.filter(([what]) => what.endsWith("'s reward")))(
  '%s that was received before is not taken for another one',
  async (_, path, prepare) => {
    const change = await prepare(client.ref);
    expect(isDone(await change())).toBe(true);
    // The reward now shows as received, but because of the first call. The second call fails, and
    // a client that took the earlier reward as proof of success would report it as done.
    client.answer(path, 500);
    expect(isDone(await change())).toBe(false);
  },
);
