import type { WebSocket } from 'ws';
import { area } from './world';

/** The open websockets by their path, such as "/ws/character/ID/". */
class Channels {
  private readonly listeners = new Map<string, Set<WebSocket>>();

  join(path: string, socket: WebSocket): void {
    const listeners = this.listeners.get(path) ?? new Set();
    this.listeners.set(path, listeners.add(socket));
    socket.on('close', () => listeners.delete(socket));
  }

  send(path: string, message: unknown): void {
    for (const socket of this.listeners.get(path) ?? []) socket.send(JSON.stringify(message));
  }
}

export const channels = area(() => new Channels());
