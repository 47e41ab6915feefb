/*
 * Keeps a readable record of received requests. An entry is built from a call, with its query and
 * body passed through a recursive filter that hides secrets, and is then added to a list of
 * bounded length.
 */
import { type Call, isRecord } from './http';
import { sessions, tokenOf } from './world/sessions';

const KEPT = 2000;
/**
 * Matches "password" anywhere in a name, as in "password1", but "token" and "id_token" only as the
 * whole name.
 */
const SECRET_FIELD = /password|^(id_)?token$/i;

/**
 * A received request. Session tokens are replaced by their owner's name, other secrets are left
 * out.
 */
export interface ReceivedRequest {
  readonly at: string;
  readonly method: string;
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
  readonly contentType?: string;
  readonly authorization?: string;
  readonly body: unknown;
  readonly files: Readonly<Record<string, { name: string; type: string; size: number }>>;
  /**
   * Not known when the entry is made. The entry returned by add is the one in the list, so setting
   * it there shows up in the log.
   */
  status?: number;
}

/** The latest requests of all clients. */
export class RequestLog {
  received: readonly ReceivedRequest[] = [];

  clear(): void {
    this.received = [];
  }

  add(call: Call): ReceivedRequest {
    const token = tokenOf(call);
    const entry: ReceivedRequest = {
      at: call.world.clock.date().toISOString(),
      method: call.method,
      path: call.path,
      query: readable(call, Object.fromEntries(call.query)) as Record<string, string>,
      contentType: call.request.headers['content-type'],
      authorization: token && (sessions(call.world).describe(token) ?? 'unknown token'),
      body: readable(call, call.body.json ?? call.body.form),
      files: Object.fromEntries(
        Object.entries(call.files).map(([field, { name, type, bytes }]) => [
          field,
          { name, type, size: bytes.length },
        ]),
      ),
    };
    // With 2000 kept, slice(-1999) leaves room for the new entry. The array is replaced, not
    // changed, so one that was read earlier stays as it was.
    this.received = [...this.received.slice(1 - KEPT), entry];
    return entry;
  }
}

function readable(call: Call, value: unknown): unknown {
  // Looks at the value, not the name, so a session token is replaced under whatever field it
  // arrives.
  if (typeof value === 'string') return sessions(call.world).describe(value) ?? value;
  if (Array.isArray(value)) return value.map((item) => readable(call, item));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [
      name,
      SECRET_FIELD.test(name) ? '(left out)' : readable(call, item),
    ]),
  );
}
