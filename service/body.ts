/*
 * Reads a request's body into memory and sorts it by content type into JSON, form texts or
 * uploaded files. readBody is the way in; a body that is too large, malformed or of another type
 * ends in a Refusal. Single values are read through Fields, whose readers convert what they accept
 * and otherwise throw.
 */
import type { IncomingMessage } from 'node:http';
import { fieldRefusal, Refusal } from './answers';

const LARGEST_BODY = 32 * 1024 * 1024;

export interface Upload {
  readonly name: string;
  readonly type: string;
  readonly bytes: Buffer;
}

/**
 * The fields of a request's body. Each reader refuses an invalid field with 400 and its name, as
 * the real service does, so handlers need no checks of their own.
 */
export class Fields {
  constructor(private readonly values: Readonly<Record<string, unknown>>) {}

  /**
   * Null counts as absent, an empty string as present. So optionalText gives undefined for null,
   * where text refuses it.
   */
  has(name: string): boolean {
    return this.values[name] !== undefined && this.values[name] !== null;
  }

  all(): Readonly<Record<string, unknown>> {
    return this.values;
  }

  raw(name: string): unknown {
    return this.values[name];
  }

  text(name: string): string {
    const value = this.values[name];
    if (typeof value === 'string') return value;
    throw fieldRefusal(
      name,
      value === undefined ? 'This field is required.' : 'Not a valid string.',
    );
  }

  optionalText(name: string): string | undefined {
    return this.has(name) ? this.text(name) : undefined;
  }

  /** Numbers are sent as text in forms and as numbers in JSON. Both are accepted. */
  number(name: string): number {
    const value = this.values[name];
    // Number('') would be 0, so a blank text is left as text and refused below. ' 7 ' gives 7, and
    // 'abc' gives NaN, which the finite check refuses.
    const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
    if (typeof number === 'number' && Number.isFinite(number)) return number;
    throw fieldRefusal(
      name,
      value === undefined ? 'This field is required.' : 'A valid number is required.',
    );
  }

  integer(name: string): number {
    const number = this.number(name);
    // Goes by the value, not the spelling: '3.0' passes as 3, while 3.5 is refused.
    if (Number.isInteger(number)) return number;
    throw fieldRefusal(name, 'A valid integer is required.');
  }

  optionalNumber(name: string): number | undefined {
    return this.has(name) ? this.number(name) : undefined;
  }

  /**
   * Forms have no booleans, so four exact spellings are accepted as well. 1 and 'TRUE' are
   * refused.
   */
  truth(name: string): boolean {
    const value = this.values[name];
    if (typeof value === 'boolean') return value;
    if (value === 'true' || value === 'True') return true;
    if (value === 'false' || value === 'False') return false;
    throw fieldRefusal(
      name,
      value === undefined ? 'This field is required.' : 'Must be a valid boolean.',
    );
  }

  list(name: string): readonly unknown[] {
    const value = this.values[name];
    if (Array.isArray(value)) return value;
    throw fieldRefusal(name, 'Expected a list of items.');
  }

  texts(name: string): readonly string[] {
    const items = this.list(name);
    // An empty list passes; a single item that isn't text refuses the whole list.
    if (items.every((item) => typeof item === 'string')) return items;
    throw fieldRefusal(name, 'Not a valid string.');
  }
}

/** A request's body. Only the part for its content type is filled. */
export interface Body {
  readonly json: unknown;
  readonly form: Readonly<Record<string, string>>;
  readonly files: Readonly<Record<string, Upload>>;
}

/**
 * Shared between requests, so it must not be changed. The readers below spread it into a new
 * object.
 */
const EMPTY: Body = { json: undefined, form: {}, files: {} };

export async function readBody(request: IncomingMessage): Promise<Body> {
  const bytes = await readBytes(request);
  // Comes before the type check, so a POST with neither body nor content type is accepted instead
  // of getting a 415.
  if (bytes.length === 0) return EMPTY;
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('application/json')) return { ...EMPTY, json: parseJson(bytes) };
  if (type.startsWith('application/x-www-form-urlencoded')) {
    // If a name is repeated the last value wins: a=1&a=2 gives '2'.
    return { ...EMPTY, form: Object.fromEntries(new URLSearchParams(bytes.toString('utf8'))) };
  }
  if (type.startsWith('multipart/form-data')) return readMultipart(bytes, type);
  throw new Refusal(415, { detail: `Unsupported media type "${type}" in request.` });
}

async function readBytes(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    // Counts the bytes that arrive, not the declared length, and stops before a chunk beyond 32
    // MiB is kept.
    if (length > LARGEST_BODY) throw new Refusal(413, { detail: 'Request body is too large.' });
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

function parseJson(bytes: Buffer): unknown {
  try {
    return JSON.parse(bytes.toString('utf8'));
  } catch {
    throw new Refusal(400, { detail: 'JSON parse error' });
  }
}

async function readMultipart(bytes: Buffer, type: string): Promise<Body> {
  const form: Record<string, string> = {};
  const files: Record<string, Upload> = {};
  // Response brings a multipart parser. It needs the whole content type, which holds the boundary
  // between the parts.
  const parts = await new Response(new Uint8Array(bytes), { headers: { 'content-type': type } })
    .formData()
    .catch(() => {
      throw new Refusal(400, { detail: 'Multipart form parse error' });
    });
  for (const [name, value] of parts) {
    if (typeof value === 'string') form[name] = value;
    else {
      // The content is copied out here so that handlers can use the bytes without waiting.
      const content = Buffer.from(await value.arrayBuffer());
      files[name] = { name: value.name, type: value.type, bytes: content };
    }
  }
  return { ...EMPTY, form, files };
}
