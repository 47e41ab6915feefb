import { chatWebSocketHostProvider } from '@/shared/config/hosts';
import { accessTokenProvider } from '@/shared/network/session';
import { WebSocketManager } from '@/shared/network/web_socket_manager';
import type { Provider, Ref } from '@/state';
import type { ChatFrame } from '../domain/chat_message';
import { readChatFrame } from './chat_response';

export interface ChatChannelListener {
  readonly onFrame: (frame: ChatFrame) => void;
  /** Nobody may have listened for a while: what came meanwhile has to be asked for. */
  readonly onGap: () => void;
  /** The first connection stands: what was loaded before it may be out of date. */
  readonly onStart: () => void;
}

/** Holds one connection to the chat channel until the returned function is called. */
export function listenToChatChannel(
  ref: Ref,
  pass: Provider<string>,
  { onFrame, onGap, onStart }: ChatChannelListener,
): () => void {
  const socket = new WebSocketManager();
  let hasStarted = false;
  const connect = () =>
    socket.connect({
      address: () => addressOf(ref, ref.read(pass)),
      // A frame that can't be read throws, which takes it to crash reporting.
      onMessage: (text) => onFrame(readChatFrame(text)),
      onOpen() {
        if (hasStarted) onGap();
        else onStart();
        hasStarted = true;
      },
      // The request also renews a token that has run out, for which the channel would be refused.
      onGap,
    });
  const stops = [ref.listen(pass, connect), ref.listen(accessTokenProvider, connect)];
  connect();
  return () => {
    for (const stop of stops) stop();
    socket.dispose();
  };
}

/** It holds the access token, so it belongs in no log. */
function addressOf(ref: Ref, pass: string): string | undefined {
  const token = ref.read(accessTokenProvider);
  if (pass === '' || token === '') return undefined;
  return `${ref.read(chatWebSocketHostProvider)}${pass}/?token=${encodeURIComponent(token)}`;
}
