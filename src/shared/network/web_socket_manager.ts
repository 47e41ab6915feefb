import { onReconnect, onResume } from '@/platform/app_life';
import type { Unsubscribe } from '@/platform/listeners';
import { openWebSocket, type WebSocketChannel } from '@/platform/web_socket';

export interface WebSocketListener {
  /**
   * Called before each connection, since it may contain a token. Undefined means: don't connect.
   */
  address(): string | undefined;
  onMessage(text: string): void;
  onOpen?(): void;
  /** Messages may have been missed: the device has woken up, or the connection was closed. */
  onGap?(): void;
}

const shortestPause = 1000;
const longestPause = 30_000;
/** In milliseconds. A connection that was left may still be bringing a message that isn't sent again. */
const farewell = 10_000;

/**
 * The websocket of one screen. After a failure or a close it reconnects with a growing delay, and
 * at once when the device wakes up or is online again.
 */
export class WebSocketManager {
  #channel: WebSocketChannel | undefined;
  readonly #left = new Set<WebSocketChannel>();
  #openedAt = 0;
  #retry: ReturnType<typeof setTimeout> | undefined;
  #pause = shortestPause;
  #stops: readonly Unsubscribe[] = [];

  /** Replaces the previous connection. */
  connect(listener: WebSocketListener): void {
    this.dispose();
    const wake = () => {
      this.#pause = shortestPause;
      this.#leaveChannel();
      this.#revive(listener);
    };
    this.#stops = [onResume(wake), onReconnect(wake)];
    this.#open(listener);
  }

  dispose(): void {
    for (const stop of this.#stops) stop();
    this.#stops = [];
    clearTimeout(this.#retry);
    for (const channel of [...this.#left, this.#channel]) channel?.close();
    this.#left.clear();
    this.#channel = undefined;
    this.#pause = shortestPause;
  }

  /** After a sleep, the connection may be dead without a close, or hang before it opens. */
  #leaveChannel(): void {
    const channel = this.#channel;
    // A device that wakes up often tells so twice.
    const hasJustBegun = performance.now() - this.#openedAt < shortestPause;
    if (channel === undefined || (!channel.isOpen && hasJustBegun)) return;
    this.#channel = undefined;
    this.#left.add(channel);
    const close = () => {
      channel.close();
      this.#left.delete(channel);
    };
    setTimeout(close, channel.isOpen ? farewell : 0);
  }

  #revive(listener: WebSocketListener): void {
    clearTimeout(this.#retry);
    listener.onGap?.();
    if (this.#channel === undefined) this.#open(listener);
  }

  #open(listener: WebSocketListener): void {
    const address = listener.address();
    if (address === undefined) return;
    this.#openedAt = performance.now();
    const channel = openWebSocket(address, {
      onOpen: listener.onOpen,
      onMessage(data) {
        if (typeof data !== 'string') throw new TypeError('A websocket message is no text');
        listener.onMessage(data);
      },
      onEnd: () => {
        if (channel !== this.#channel) return;
        this.#channel = undefined;
        // A connection that is refused also closes at once, and must not be retried every second.
        if (performance.now() - this.#openedAt > longestPause) this.#pause = shortestPause;
        this.#retry = setTimeout(() => this.#revive(listener), this.#pause);
        this.#pause = Math.min(2 * this.#pause, longestPause);
      },
    });
    this.#channel = channel;
  }
}
