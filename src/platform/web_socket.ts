export interface WebSocketHandlers {
  onMessage(data: unknown): void;
  onOpen?(): void;
  /** The connection failed or was closed, but not by `close`. */
  onEnd?(): void;
}

export interface WebSocketChannel {
  close(): void;
}

export function openWebSocket(address: string, handlers: WebSocketHandlers): WebSocketChannel {
  const socket = new WebSocket(address);
  const closed = new AbortController();
  const { signal } = closed;
  socket.addEventListener('message', ({ data }) => handlers.onMessage(data), { signal });
  socket.addEventListener('open', () => handlers.onOpen?.(), { signal });
  socket.addEventListener('close', () => handlers.onEnd?.(), { signal });
  return {
    close() {
      closed.abort();
      socket.close();
    },
  };
}
