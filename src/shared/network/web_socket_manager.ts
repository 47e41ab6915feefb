import {
  openWebSocket,
  type WebSocketChannel,
  type WebSocketHandlers,
} from '@/platform/web_socket';

/**
 * The websocket of one screen, one at a time. A connection that can't be made or breaks off is not
 * made again: the screen goes on showing what it last received.
 */
export class WebSocketManager {
  #channel: WebSocketChannel | undefined;

  /** Whether a connection stands or is being made. */
  get isConnected(): boolean {
    return this.#channel !== undefined;
  }

  connect(
    address: string,
    onMessage: (text: string) => void,
    { onOpen, onEnd }: Omit<WebSocketHandlers, 'onMessage'> = {},
  ): void {
    this.dispose();
    this.#channel = openWebSocket(address, {
      onOpen,
      onMessage(data) {
        if (typeof data !== 'string') throw new TypeError('A websocket message is no text');
        onMessage(data);
      },
      onEnd: () => {
        this.#channel = undefined;
        onEnd?.();
      },
    });
  }

  dispose(): void {
    this.#channel?.close();
    this.#channel = undefined;
  }
}
