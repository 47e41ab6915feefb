export interface WebSocketHandlers {
  onMessage(data: unknown): void;
  onOpen?(): void;
  /** The connection failed or was closed, but not by `close`. */
  onEnd?(): void;
}

export interface WebSocketChannel {
  readonly isOpen: boolean;
  close(): void;
}

/** In milliseconds. After a sleep an attempt may hang, and all later ones to the host behind it. */
const longestAttempt = 15_000;

export function openWebSocket(address: string, handlers: WebSocketHandlers): WebSocketChannel {
  const socket = new WebSocket(address);
  const closed = new AbortController();
  const { signal } = closed;
  socket.addEventListener('message', ({ data }) => handlers.onMessage(data), { signal });
  socket.addEventListener('open', () => handlers.onOpen?.(), { signal });
  socket.addEventListener('close', () => handlers.onEnd?.(), { signal });
  setTimeout(() => socket.readyState === WebSocket.CONNECTING && socket.close(), longestAttempt);
  return {
    get isOpen() {
      return socket.readyState === WebSocket.OPEN;
    },
    close() {
      closed.abort();
      socket.close();
    },
  };
}
