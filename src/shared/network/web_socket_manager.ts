import { onReconnect, onResume } from '@/platform/app_life';
import type { Unsubscribe } from '@/platform/listeners';
import { openWebSocket, type WebSocketChannel } from '@/platform/web_socket';

export interface WebSocketListener {
  /** Asked for before each connection, as it may hold a token; without one, none is made. */
  address(): string | undefined;
  onMessage(text: string): void;
  onOpen?(): void;
  /** Something may have been missed: the device wakes up, or the connection has ended. */
  onGap?(): void;
}

const shortestPause = 1000;
const longestPause = 30_000;

/**
 * The websocket of one screen. A connection that can't be made or has ended is made again after a
 * pause that grows with each attempt, and at once when the device wakes up or is online again.
 */
export class WebSocketManager {
  #channel: WebSocketChannel | undefined;
  #retry: ReturnType<typeof setTimeout> | undefined;
  #pause = shortestPause;
  #stops: readonly Unsubscribe[] = [];

  /** Replaces the connection before. */
  connect(listener: WebSocketListener): void {
    this.dispose();
    const wake = () => {
      this.#pause = shortestPause;
      this.#revive(listener);
    };
    this.#stops = [onResume(wake), onReconnect(wake)];
    this.#open(listener);
  }

  dispose(): void {
    for (const stop of this.#stops) stop();
    this.#stops = [];
    clearTimeout(this.#retry);
    this.#channel?.close();
    this.#channel = undefined;
    this.#pause = shortestPause;
  }

  #revive(listener: WebSocketListener): void {
    clearTimeout(this.#retry);
    listener.onGap?.();
    if (this.#channel === undefined) this.#open(listener);
  }

  #open(listener: WebSocketListener): void {
    const address = listener.address();
    if (address === undefined) return;
    const openedAt = performance.now();
    this.#channel = openWebSocket(address, {
      onOpen: listener.onOpen,
      onMessage(data) {
        if (typeof data !== 'string') throw new TypeError('A websocket message is no text');
        listener.onMessage(data);
      },
      onEnd: () => {
        this.#channel = undefined;
        // One that is refused ends at once, too, and must not be asked for every second.
        if (performance.now() - openedAt > longestPause) this.#pause = shortestPause;
        this.#retry = setTimeout(() => this.#revive(listener), this.#pause);
        this.#pause = Math.min(2 * this.#pause, longestPause);
      },
    });
  }
}
