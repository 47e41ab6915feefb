/*
 * Connects WebSockets to the world's channels, with the path of the socket as the channel's name,
 * and connects devices to the cloud push service.
 */
import type { App } from '../http';
import { channels } from '../world/channels';
import { chatChannelOf } from '../world/chat_replies';
import { cloud } from '../world/cloud';
import { restrictions } from '../world/restrictions';
import { sessions } from '../world/sessions';

/**
 * Codes from 4000 to 4999 are left to applications by the WebSocket protocol.
 */
const REFUSED = 4401;

export function register(app: App): void {
  // A guest's design has no owner yet, so anybody who knows its id may listen.
  app.socket('/ws/character/:id/', (socket, { world, path }) => channels(world).join(path, socket));

  // Users may join only their own chat channel, and not while frozen. A bad token, another path
  // and a frozen account all end in the same close code.
  app.socket('/ws/*', (socket, { world, path, query }) => {
    const user = sessions(world).userOf(query.get('token') ?? '', 'access');
    const isOwner = user && path === chatChannelOf(user.id);
    if (isOwner && !restrictions(world).isFrozen(user.id, world.clock.now()))
      channels(world).join(path, socket);
    else socket.close(REFUSED);
  });

  app.socket('/cloud/push', (socket, { world, query }) => {
    cloud(world).connectDevice(query.get('token') ?? '', socket);
  });
}
