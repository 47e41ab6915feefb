/*
 * Groups open sockets by path and sends them messages as JSON. `send` reaches whoever has joined
 * at that moment and keeps nothing, while `deliver` holds the message if no socket is open, and
 * the next `join` on that path hands it over.
 */
import type { WebSocket } from 'ws';
import { HOUR } from '../clock';
import { area, type World } from './world';

/** The open websockets by their path, such as "/ws/character/ID/". */
class Channels {
  private readonly listeners = new Map<string, Set<WebSocket>>();
  private readonly held = new Map<string, unknown>();

  constructor(private readonly world: World) {}

  join(path: string, socket: WebSocket): void {
    const listeners = this.listeners.get(path) ?? new Set();
    this.listeners.set(path, listeners.add(socket));
    socket.on('close', () => listeners.delete(socket));
    // The socket is already among the listeners here, so `send` reaches it too.
    if (this.held.has(path)) this.send(path, this.held.get(path));
    this.held.delete(path);
  }

  listenersOf(path: string): readonly WebSocket[] {
    const sockets = [...(this.listeners.get(path) ?? [])];
    return sockets.filter((socket) => socket.readyState === socket.OPEN);
  }

  send(path: string, message: unknown): void {
    for (const socket of this.listeners.get(path) ?? []) socket.send(JSON.stringify(message));
  }

  /** Sends a channel's only message once: now, or to the first listener that connects. */
  deliver(path: string, message: unknown): void {
    if (this.listenersOf(path).length > 0) {
      this.send(path, message);
      return;
    }
    this.held.set(path, message);
    // Without this, messages that nobody fetches would stay in memory.
    this.world.clock.after(HOUR, () => this.held.delete(path));
  }
}

export const channels = area((world) => new Channels(world));
