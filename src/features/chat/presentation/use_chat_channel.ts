import { useEffect, useEffectEvent } from 'react';
import { useProviderRef } from '@/state/react';
import { type ChatChannelListener, listenToChatChannel } from '../data/chat_channel';
import { chatWebsocketPassProvider } from '../state/chat_rooms_state';

/** Gives the screen its own connection to the chat channel, for as long as it is wanted. */
export function useChatChannel(listener: ChatChannelListener, isWanted = true): void {
  const ref = useProviderRef();
  const onFrame = useEffectEvent(listener.onFrame);
  const onGap = useEffectEvent(listener.onGap);
  const onStart = useEffectEvent(listener.onStart);
  useEffect(() => {
    if (!isWanted) return;
    return listenToChatChannel(ref, chatWebsocketPassProvider, {
      onFrame: (frame) => onFrame(frame),
      onGap: () => onGap(),
      onStart: () => onStart(),
    });
  }, [ref, isWanted]);
}
