import { openWebSocket, type WebSocketChannel } from '@/platform/web_socket';

/**
 * The websocket of one screen. A connection that can't be made or breaks off ends silently: the
 * screen goes on showing what it last received.
 */
export class WebSocketManager {
  #channel: WebSocketChannel | undefined;

  connect(address: string, onMessage: (text: string) => void): void {
    this.#channel = openWebSocket(address, {
      onMessage(data) {
        if (typeof data !== 'string') throw new TypeError('A websocket message is no text');
        onMessage(data);
      },
    });
  }

  dispose(): void {
    this.#channel?.close();
  }
}
