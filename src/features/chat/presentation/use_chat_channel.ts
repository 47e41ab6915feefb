/*
 * Ties a channel connection to the life of a component and passes its events to the listener of
 * the latest render.
 */
import { useEffect, useEffectEvent } from 'react';
import { useProviderRef } from '@/state/react';
import { type ChatChannelListener, listenToChatChannel } from '../data/chat_channel';
import { chatWebsocketPassProvider } from '../state/chat_rooms_state';

/** Opens a connection to the chat channel for a screen, while `isWanted` is true. */
export function useChatChannel(listener: ChatChannelListener, isWanted = true): void {
  const ref = useProviderRef();
  // Effect events see the current listener without being dependencies. Screens pass a new listener
  // object on each render, which would otherwise reconnect each time.
  const onFrame = useEffectEvent(listener.onFrame);
  const onGap = useEffectEvent(listener.onGap);
  const onStart = useEffectEvent(listener.onStart);
  useEffect(() => {
    if (!isWanted) return;
    // The returned function is the effect's cleanup: it ends the connection on unmount or when
    // `isWanted` turns false.
    return listenToChatChannel(ref, chatWebsocketPassProvider, {
      onFrame: (frame) => onFrame(frame),
      onGap: () => onGap(),
      onStart: () => onStart(),
    });
  }, [ref, isWanted]);
}
