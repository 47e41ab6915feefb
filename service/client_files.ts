/*
 * Serves the files below one folder, read from disk for each request and tagged with a hash of
 * their content. A request whose tag still matches gets a 304, others get the bytes, compressed if
 * type and client allow it. Compressed copies stay in memory under encoding and tag, so a changed
 * file gets a new entry. If there is no such file nothing is written, and the caller can still
 * answer.
 */
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { requestUrl } from './http';

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.wasm': 'application/wasm',
  '.txt': 'text/plain; charset=utf-8',
  '.map': 'application/json',
};
/**
 * Tested against the content type, so text/javascript and application/manifest+json match. PNG,
 * WebP and WOFF2 are compressed formats already and are sent as they are.
 */
const COMPRESSED = /^(text\/|application\/(json|manifest)|image\/svg)/;

const compressions = {
  // 2% larger than at the best quality, in a tenth of the time: every journey starts its own
  // service.
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: promisify<Buffer, Buffer>(gzip),
};

interface File {
  readonly bytes: Buffer;
  readonly type: string;
  readonly tag: string;
}

/** Serves the built client like a web host: compressed, and cached where that is safe. */
export class ClientFiles {
  private readonly packed = new Map<string, Promise<Buffer>>();

  constructor(private readonly folder: string) {}

  async handle(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const { pathname } = requestUrl(request);
    const file = await this.read(pathname === '/' ? '/index.html' : pathname);
    if (!file) return false;
    // The 304 carries these too, so a cache can renew its entry. Because of vary, it keeps the br,
    // gzip and plain bodies apart.
    const headers = {
      'content-type': file.type,
      etag: file.tag,
      vary: 'accept-encoding',
      // These files have a hash of their content in their names. All others are revalidated each
      // time.
      'cache-control': pathname.startsWith('/assets/')
        ? 'public, max-age=31536000, immutable'
        : 'no-cache',
    };
    if (request.headers['if-none-match'] === file.tag) {
      response.writeHead(304, headers).end();
      return true;
    }
    const encoding = COMPRESSED.test(file.type) ? acceptedEncoding(request) : undefined;
    const body = encoding ? await this.pack(file, encoding) : file.bytes;
    // The length is that of the body chosen above, also for HEAD, which gets only the headers.
    response.writeHead(200, {
      ...headers,
      'content-length': body.length,
      ...(encoding && { 'content-encoding': encoding }),
    });
    response.end(request.method === 'HEAD' ? undefined : body);
    return true;
  }

  private async read(path: string): Promise<File | undefined> {
    const name = normalize(join(this.folder, safeDecode(path)));
    // Checked after decoding and joining, when .. is resolved: in /app/dist, the path /..%2fx
    // becomes /app/x and is refused. The separator also keeps out a neighbour such as
    // /app/dist-old.
    if (!name.startsWith(normalize(this.folder) + sep)) return undefined;
    // A folder fails to read just like a missing file, so both count as not found.
    const bytes = await readFile(name).catch(() => undefined);
    if (!bytes) return undefined;
    const tag = `"${createHash('sha256').update(bytes).digest('base64url').slice(0, 22)}"`;
    return { bytes, tag, type: TYPES[extname(name)] ?? 'application/octet-stream' };
  }

  private pack(file: File, encoding: keyof typeof compressions): Promise<Buffer> {
    const key = `${encoding} ${file.tag}`;
    // Keeps the promise instead of the result, so requests that come while a file is being
    // compressed share that one run.
    const known = this.packed.get(key) ?? compressions[encoding](file.bytes);
    this.packed.set(key, known);
    return known;
  }
}

function acceptedEncoding(request: IncomingMessage): keyof typeof compressions | undefined {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  // Brotli wins if both are accepted: 'gzip, deflate, br' gives br.
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : undefined;
}

/**
 * A malformed escape such as %zz makes decodeURIComponent throw. The path is then looked up as it
 * stands, instead of ending in an error.
 */
function safeDecode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
