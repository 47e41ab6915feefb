import type { IncomingMessage } from 'node:http';
import type { WebSocket } from 'ws';
import { type Body, Fields, type Upload } from './body';
import type { World } from './world/world';

/** A request, as handlers see it. */
export class Call {
  readonly method: string;
  readonly path: string;
  readonly query: URLSearchParams;
  /** The origin at which the client has reached the service. */
  readonly origin: string;
  /** The values of the `:name` parts of the route. */
  readonly params: Readonly<Record<string, string>>;
  readonly form: Fields;
  readonly json: Fields;
  readonly files: Readonly<Record<string, Upload>>;

  constructor(
    readonly request: IncomingMessage,
    readonly world: World,
    readonly body: Body,
    params: Readonly<Record<string, string>> = {},
  ) {
    const url = requestUrl(request);
    this.method = request.method ?? 'GET';
    this.path = url.pathname;
    this.query = url.searchParams;
    this.origin = url.origin;
    this.params = params;
    this.form = new Fields(body.form);
    this.json = new Fields(isRecord(body.json) ? body.json : {});
    this.files = body.files;
  }

  /** The URL of a stored file, given its path in the picture storage. */
  fileUrl(path: string): string {
    return path === '' || path.startsWith('http') ? path : this.origin + path;
  }
}

/** The returned value is sent as JSON with status 200, unless it is a `Reply`. */
export type Handler = (call: Call) => unknown;
export type SocketHandler = (socket: WebSocket, call: Call) => void;

interface Route<H> {
  readonly method: string;
  readonly parts: readonly string[];
  readonly handler: H;
}

/** Matches paths: literal segments, `:name` for any one segment, and a final `*` for the rest. */
class Routes<H> {
  private readonly routes: Route<H>[] = [];

  add(method: string, pattern: string, handler: H): void {
    const parts = pattern.split('/');
    if (this.routes.some((r) => r.method === method && r.parts.join('/') === pattern)) {
      throw new Error(`${method} ${pattern} is registered twice`);
    }
    this.routes.push({ method, parts, handler });
    // Literal segments win over `:name`, and that over `*`.
    this.routes.sort((a, b) => weight(a.parts).localeCompare(weight(b.parts)));
  }

  find(method: string, path: string): { handler: H; params: Record<string, string> } | undefined {
    const parts = path.split('/');
    for (const route of this.routes) {
      if (route.method !== method) continue;
      const params = matchParts(route.parts, parts);
      if (params) return { handler: route.handler, params };
    }
    return undefined;
  }

  methodsOf(path: string): string[] {
    const parts = path.split('/');
    return this.routes.filter((r) => matchParts(r.parts, parts)).map((r) => r.method);
  }
}

/** Passed to the `register` function of each area. */
export class App {
  readonly requests = new Routes<Handler>();
  readonly sockets = new Routes<SocketHandler>();

  get(pattern: string, handler: Handler): void {
    this.requests.add('GET', pattern, handler);
  }
  post(pattern: string, handler: Handler): void {
    this.requests.add('POST', pattern, handler);
  }
  put(pattern: string, handler: Handler): void {
    this.requests.add('PUT', pattern, handler);
  }
  patch(pattern: string, handler: Handler): void {
    this.requests.add('PATCH', pattern, handler);
  }
  delete(pattern: string, handler: Handler): void {
    this.requests.add('DELETE', pattern, handler);
  }
  socket(pattern: string, handler: SocketHandler): void {
    this.sockets.add('GET', pattern, handler);
  }
}

export function requestUrl(request: IncomingMessage): URL {
  return new URL(addressOf(request));
}

/** The request's target and its Host header may contain anything. */
export function hasUrl(request: IncomingMessage): boolean {
  return URL.canParse(addressOf(request));
}

function addressOf(request: IncomingMessage): string {
  const forwarded = request.headers['x-forwarded-proto'];
  const secure = forwarded === 'https' || 'encrypted' in request.socket;
  const origin = `${secure ? 'https' : 'http'}://${request.headers.host ?? 'localhost'}`;
  // Concatenated, not resolved: a path like "//name" must not become a host.
  return origin + (request.url ?? '/');
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function weight(parts: readonly string[]): string {
  return parts.map((part) => (part === '*' ? 'c' : part.startsWith(':') ? 'b' : 'a')).join('');
}

function matchParts(
  pattern: readonly string[],
  parts: readonly string[],
): Record<string, string> | undefined {
  const open = pattern.at(-1) === '*';
  if (open ? parts.length < pattern.length : parts.length !== pattern.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, expected] of pattern.entries()) {
    const part = parts[index] ?? '';
    if (expected === '*') params.rest = parts.slice(index).map(decode).join('/');
    else if (expected.startsWith(':') && part !== '') params[expected.slice(1)] = decode(part);
    else if (expected !== part) return undefined;
  }
  return params;
}

function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}
