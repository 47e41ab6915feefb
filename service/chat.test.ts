/*
 * Checks that a stranger can't join a chat room's channel, post in the room or correct its
 * replies.
 */
import { expect, test } from 'vitest';
import { ask, listen, signIn, withService } from './testing';

withService();

test('a room, its replies and its channel are their owner’s alone', async () => {
  const { access: token } = await signIn();
  const { access: stranger } = await signIn('new@example.com');
  const [room] = (await ask('/chat/chatroom/list/', { method: 'POST', token })).body.chatrooms;
  const channel = `/ws${room.websocket_url}/?token=`;
  const frames = await listen(channel + token);
  // The stranger tries the same channel with its own token. The owner's count of open sockets must
  // still be 1.
  await listen(channel + stranger);
  const sockets = await ask('/_control/chat/sockets', { json: { email: 'member@example.com' } });
  expect(sockets.body.open).toBe(1);

  const json = { chatroom_id: room.chatroom_id, text: 'Hello' };
  expect((await ask('/chat/post/accept/', { json, token: stranger })).status).toBe(404);
  const sent = await ask('/chat/post/accept/', { json, token });
  // Nothing arrives until the service's clock moves; skipping five seconds brings the reply
  // without real waiting.
  expect(await frames()).toEqual([]);
  await ask('/_control/time', { json: { advanceSeconds: 5 } });
  const [reply] = await frames();

  const correct = async (id: string | undefined, token: string) =>
    (await ask(`/chat/chat/${id}/`, { method: 'PATCH', form: { fixed_text: 'Hi' }, token })).status;
  // To a stranger the reply doesn't exist. The owner may correct the reply, but not the message it
  // sent itself.
  expect(await correct(reply?.chat_id, stranger)).toBe(404);
  expect(await correct(sent.body.chat_id, token)).toBe(403);
  expect(await correct(reply?.chat_id, token)).toBe(200);
});
