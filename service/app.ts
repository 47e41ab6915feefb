/*
 * Answers HTTP requests and WebSocket upgrades from one seeded world, and lets tests slow, fail
 * and inspect those requests. startService opens the port and offers a request first to the
 * service, then to the client's files, and at last answers 404. Within the service a request is
 * matched, read, logged, delayed and perhaps failed, and whatever its handler returns or throws
 * becomes a Reply. The world, the log and the interventions are shared by all requests until a
 * reset replaces or clears them.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocketServer } from 'ws';
import { Refusal, Reply } from './answers';
import { readBody } from './body';
import { ClientFiles } from './client_files';
import { mayControl, registerControl } from './control';
import { App, Call, hasUrl, requestUrl } from './http';
import { Interventions } from './interventions';
import { RequestLog } from './requests';
import { registerAreas } from './routes';
import { settings } from './world/settings';
import { createWorld, type World } from './world/world';

const CONTROL = '/_control/';

export interface Service {
  readonly world: World;
  readonly requests: RequestLog;
  readonly interventions: Interventions;
  /**
   * Restarts the seeded world, optionally at a given time, and clears everything that tests have
   * set.
   */
  reset(now?: number): void;
  /** Answers the request. Returns false if it is for the client's own files. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>;
  /**
   * Takes over the socket and returns true if a socket route matches. On false the socket is
   * untouched, and the caller has to end it.
   */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean;
  close(): void;
}

export function createService(): Service {
  const app = new App();
  const sockets = new WebSocketServer({ noServer: true });
  const requests = new RequestLog();
  const interventions = new Interventions();
  let world = createWorld();

  const service: Service = {
    // A getter, because reset replaces the variable: a plain property would go on handing out the
    // first world.
    get world() {
      return world;
    },
    requests,
    interventions,

    reset(now) {
      // Callbacks still waiting on the old clock would otherwise run later, on a world that new
      // requests no longer see.
      world.clock.stop();
      world = createWorld(now);
      requests.clear();
      interventions.clear();
      // The calls of open sockets hold the old world, so their connections can't outlive it.
      for (const socket of sockets.clients) socket.terminate();
    },

    async handle(request, response) {
      if (!hasUrl(request)) {
        send(request, response, new Reply(400, 'Bad Request (400)'));
        return true;
      }
      const { pathname } = requestUrl(request);
      if (pathname.startsWith(CONTROL) && !mayControl(request)) {
        send(request, response, new Reply(403, 'The switches answer no other origin'));
        return true;
      }
      const method = request.method ?? 'GET';
      const known = app.requests.methodsOf(pathname);
      // Only a path without any handler can fall to the client. A known path with the wrong method
      // goes on and gets a 405.
      if (known.length === 0 && isForClient(method, pathname)) return false;
      if (method === 'OPTIONS') {
        send(request, response, new Reply(204, undefined, preflightHeaders(request)));
        return true;
      }
      const found = app.requests.find(method === 'HEAD' ? 'GET' : method, pathname);
      const reply = await answer(async () => {
        // A body that is refused throws here, so such a request is neither logged nor delayed.
        const call = new Call(request, world, await readBody(request), found?.params);
        // Control requests skip the log, the latency and the interventions, so using a switch
        // doesn't disturb what it sets or shows. A handler that returns null or undefined directly
        // counts as no handler, so switches without a result return {}.
        if (pathname.startsWith(CONTROL)) return found?.handler(call) ?? refuse(known);
        const entry = requests.add(call);
        await wait(settings(world).latency + interventions.takeDelay(method, pathname));
        // The inner answer turns a handler's refusal or crash into a Reply, so that its status
        // still reaches the log entry below.
        const act = () => answer(() => found?.handler(call) ?? refuse(known));
        const failure = interventions.takeFailure(method, pathname);
        // With acts the handler does its work but its reply is dropped, like an answer lost on the
        // way after the change was made.
        if (failure?.acts) {
          await act();
          // A browser repeats a request by itself only if the answer has not started.
          if (failure.status === 0) response.writeHead(200, { 'content-length': 1 }).flushHeaders();
        }
        const reply = failure ? new Reply(failure.status, failure.body) : await act();
        entry.status = reply.status;
        return reply;
      });
      // Status 0 stands for a broken connection. With acts, headers that promise one byte have
      // already been sent, so the client sees an answer that breaks off; otherwise it sees none.
      if (reply.status === 0) request.socket.destroySoon();
      else send(request, response, reply);
      return true;
    },

    upgrade(request, socket, head) {
      if (!hasUrl(request)) return false;
      const { pathname } = requestUrl(request);
      const found = app.sockets.find('GET', pathname);
      if (!found) return false;
      sockets.handleUpgrade(request, socket, head, (client) => {
        const body = { json: undefined, form: {}, files: {} };
        // An invalid frame closes its own connection and nothing else.
        client.on('error', () => client.terminate());
        found.handler(client, new Call(request, world, body, found.params));
      });
      return true;
    },

    close() {
      world.clock.stop();
      for (const socket of sockets.clients) socket.terminate();
      sockets.close();
    },
  };

  registerControl(app, service);
  registerAreas(app);
  return service;
}

export interface StartOptions {
  /** 0 picks any free port. */
  readonly port: number;
  /** The interface to listen on; only this machine's own by default. */
  readonly host?: string;
  /** The folder of the built client, served on the same port. */
  readonly client?: string;
}

export interface RunningService {
  readonly url: string;
  readonly service: Service;
  close(): Promise<void>;
}

export async function startService({ port, host, client }: StartOptions): Promise<RunningService> {
  const service = createService();
  const files = client === undefined ? undefined : new ClientFiles(client);
  const server = createServer(async (request, response) => {
    // Each of the two returns false without having written anything if the request isn't its own,
    // so exactly one answer is sent.
    if (await service.handle(request, response)) return;
    if (await files?.handle(request, response)) return;
    send(request, response, new Reply(404, 'Not found'));
  });
  server.on('upgrade', (request, socket, head) => {
    if (!service.upgrade(request, socket, head)) socket.destroy();
  });
  // A port in use is reported as an error event, which must reject the promise, as the listening
  // callback would never come.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host || '127.0.0.1', resolve);
  });
  // The port is read back from the server, because with port 0 the system chooses it.
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    service,
    close: () =>
      new Promise((resolve) => {
        // Ends the WebSocket connections, which closeAllConnections leaves open. server.close
        // calls back only when no connection is left, so both kinds must be cut.
        service.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

/** The client's files have a file extension, or are in the folders of its build tools. */
function isForClient(method: string, path: string): boolean {
  if (method !== 'GET' && method !== 'HEAD') return false;
  return path === '/' || path.startsWith('/@') || /\.[a-z0-9]+$/i.test(path);
}

async function answer(work: () => unknown): Promise<Reply> {
  try {
    const result = await work();
    return result instanceof Reply ? result : new Reply(200, result);
  } catch (error) {
    if (error instanceof Refusal) return new Reply(error.status, error.body);
    console.error(error);
    return new Reply(500, 'Server Error (500)');
  }
}

/** No handler matches: the path is unknown, or has other methods only. */
function refuse(methods: readonly string[]): never {
  if (methods.length === 0) throw new Refusal(404, 'Not found');
  throw new Refusal(405, { detail: 'Method not allowed.' });
}

/**
 * Echoes the headers that the browser asks for, since a * would not cover authorization.
 */
function preflightHeaders(request: IncomingMessage): Record<string, string> {
  return {
    'access-control-allow-methods': 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-max-age': '600',
  };
}

/**
 * A Buffer is sent as it is, a string as plain text, undefined as no bytes, and the rest as JSON.
 * The reply's own headers replace the defaults, but for HEAD no-store is put last and wins.
 */
function send(request: IncomingMessage, response: ServerResponse, reply: Reply): void {
  const isText = typeof reply.body === 'string';
  const body =
    reply.body === undefined
      ? Buffer.alloc(0)
      : Buffer.isBuffer(reply.body)
        ? reply.body
        : Buffer.from(isText ? (reply.body as string) : JSON.stringify(reply.body));
  // Clients poll with HEAD until a picture exists, so the answer must not be cached.
  const cache = request.method === 'HEAD' ? { 'cache-control': 'no-store' } : {};
  response.writeHead(reply.status, {
    'access-control-allow-origin': '*',
    'cache-control': 'no-store',
    'content-type': isText ? 'text/plain; charset=utf-8' : 'application/json',
    ...reply.headers,
    ...cache,
  });
  response.end(request.method === 'HEAD' ? undefined : body);
}
