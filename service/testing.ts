import { once } from 'node:events';
import { connect } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { WebSocket } from 'ws';
import { type RunningService, startService } from './app';

let running: RunningService;

/** Starts a fresh world for each test of the file. `ask` sends requests to it. */
export function withService(): void {
  beforeAll(async () => {
    running = await startService({ port: 0 });
  });
  beforeEach(() => running.service.reset());
  afterAll(() => running.close());
}

interface Sent {
  readonly method?: string;
  readonly form?: Record<string, string>;
  readonly json?: unknown;
  readonly token?: string;
}

export async function ask(path: string, { method, form, json, token }: Sent = {}) {
  const hasBody = form !== undefined || json !== undefined;
  const response = await fetch(running.url + path, {
    method: method ?? (hasBody ? 'POST' : 'GET'),
    headers: {
      ...(token !== undefined && { Authorization: `JWT ${token}` }),
      ...(json !== undefined && { 'Content-Type': 'application/json' }),
    },
    body: form ? new URLSearchParams(form) : json === undefined ? undefined : JSON.stringify(json),
  });
  const text = await response.text();
  // biome-ignore lint/suspicious/noExplicitAny: each test knows the shape of its answer.
  const body: any = text.startsWith('{') || text.startsWith('[') ? JSON.parse(text) : text;
  return { status: response.status, text, body };
}

/**
 * Sends raw bytes, which may be invalid HTTP, and returns everything received until the connection
 * closes.
 */
export async function sendRaw(...parts: (string | Buffer)[]): Promise<string> {
  const socket = connect(Number(new URL(running.url).port), '127.0.0.1');
  for (const part of parts) socket.write(part);
  return text(socket);
}

/** Opens a websocket and collects its messages. */
export async function listen(path: string) {
  const socket = new WebSocket(running.url.replace('http', 'ws') + path);
  const frames: Record<string, string>[] = [];
  socket.on('message', (frame) => frames.push(JSON.parse(String(frame))));
  await once(socket, 'open');
  /**
   * Returns the messages so far. A ping is answered only after everything that was sent before it.
   */
  return async () => {
    socket.ping();
    await once(socket, 'pong');
    return frames;
  };
}

export async function signIn(email = 'member@example.com', password = 'velmora-demo') {
  const { body } = await ask('/api/token/', { form: { email, password } });
  return body as { access: string; refresh: string };
}
