import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import { area } from './world';

export interface PushMessage {
  readonly data: Readonly<Record<string, string>>;
  readonly notification?: { readonly title?: string; readonly body?: string };
}

/** What the cloud services have received, and the devices that are connected for push messages. */
class Cloud {
  readonly documents = new Map<string, { readonly id: string; readonly fields: unknown }[]>();
  readonly crashes: unknown[] = [];
  readonly events: unknown[] = [];
  readonly userProperties: Record<string, unknown> = {};
  /**
   * Installations that have asked for their conversion data: only the first request is a first
   * launch.
   */
  readonly installations = new Set<string>();
  /** The device on which each account last registered for push messages. */
  private readonly deviceOfUser = new Map<number, string>();
  private readonly devices = new Map<string, WebSocket | undefined>();

  /** A device receives the messages of one account only: those of its previous owner end. */
  assignDevice(userId: number, token: string): void {
    for (const [other, held] of this.deviceOfUser) {
      if (held === token) this.deviceOfUser.delete(other);
    }
    this.deviceOfUser.set(userId, token);
  }

  addDocument(collection: string, fields: unknown): string {
    const id = randomUUID();
    this.documents.set(collection, [...(this.documents.get(collection) ?? []), { id, fields }]);
    return id;
  }

  registerDevice(): string {
    const token = `push-${randomUUID()}`;
    this.devices.set(token, undefined);
    return token;
  }

  connectDevice(token: string, socket: WebSocket): void {
    this.devices.set(token, socket);
    socket.on('close', () => {
      if (this.devices.get(token) === socket) this.devices.set(token, undefined);
    });
  }

  /** Sends to one person's device or to all. Returns how many were connected. */
  push(message: PushMessage, userId?: number): number {
    const tokens =
      userId === undefined ? [...this.devices.keys()] : [this.deviceOfUser.get(userId) ?? ''];
    const sockets = tokens.flatMap((token) => this.devices.get(token) ?? []);
    for (const socket of sockets) socket.send(JSON.stringify(message));
    return sockets.length;
  }
}

export const cloud = area(() => new Cloud());
