import { chatWebSocketHostProvider } from '@/shared/config/hosts';
import { accessTokenProvider } from '@/shared/network/session';
import { WebSocketManager } from '@/shared/network/web_socket_manager';
import type { Provider, Ref } from '@/state';
import type { ChatFrame } from '../domain/chat_message';
import { readChatFrame } from './chat_response';

export interface ChatChannelListener {
  readonly onFrame: (frame: ChatFrame) => void;
  /** There may have been no connection for a while: fetch the messages that came meanwhile. */
  readonly onGap: () => void;
  /** The first connection is open: anything loaded earlier may be out of date. */
  readonly onStart: () => void;
}

/** Keeps a connection to the chat channel open until the returned function is called. */
export function listenToChatChannel(
  ref: Ref,
  pass: Provider<string>,
  { onFrame, onGap, onStart }: ChatChannelListener,
): () => void {
  const socket = new WebSocketManager();
  let hasStarted = false;
  const heard = new Set<string>();
  const connect = () =>
    socket.connect({
      address: () => addressOf(ref, ref.read(pass)),
      onMessage(text) {
        // A new connection overlaps with the old one, so that no reply is lost between them.
        if (heard.has(text)) return;
        heard.add(text);
        // An unreadable frame throws, and is reported as a crash.
        onFrame(readChatFrame(text));
      },
      onOpen() {
        if (hasStarted) onGap();
        else onStart();
        hasStarted = true;
      },
      // Fetching the missed messages also renews an expired token, which the channel would refuse.
      onGap,
    });
  const stops = [ref.listen(pass, connect), ref.listen(accessTokenProvider, connect)];
  connect();
  return () => {
    for (const stop of stops) stop();
    socket.dispose();
  };
}

/** Contains the access token, so it must not be logged. */
function addressOf(ref: Ref, pass: string): string | undefined {
  const token = ref.read(accessTokenProvider);
  if (pass === '' || token === '') return undefined;
  return `${ref.read(chatWebSocketHostProvider)}${pass}/?token=${encodeURIComponent(token)}`;
}
