import { randomBytes } from 'node:crypto';
import { forbidden, Refusal } from '../answers';
import type { Call } from '../http';
import { restrictions } from './restrictions';
import { settings } from './settings';
import { type User, users } from './users';
import { area, type World } from './world';

interface Token {
  readonly kind: 'access' | 'refresh';
  readonly userId: number;
  /**
   * The id of the log-in that the token belongs to. It stays the same when the token is refreshed.
   */
  readonly session: number;
  readonly expiresAt: number;
  /** The refresh token that was exchanged for this one. */
  readonly replaced?: string;
}

interface TokenPair {
  readonly access: string;
  readonly refresh: string;
}

/** In milliseconds. A client needs it to store new tokens after it has first used one of them. */
const OVERLAP = 60_000;

/**
 * The tokens of all open sessions. A refresh token stays valid until one of those that replace it is
 * used, as its client may be closed before it has received or stored them.
 */
class Sessions {
  private readonly tokens = new Map<string, Token>();
  /** Accounts whose clients are told to log out the next time they ask. */
  readonly mustLogOut = new Set<number>();

  private lastSession = 0;

  constructor(private readonly world: World) {}

  open(user: User): TokenPair {
    this.mustLogOut.delete(user.id);
    this.lastSession += 1;
    return this.issuePair(user.id, this.lastSession);
  }

  refresh(refreshToken: string): TokenPair | undefined {
    const user = this.userOf(refreshToken, 'refresh');
    const token = this.tokens.get(refreshToken);
    if (!user || !token) return undefined;
    return this.issuePair(user.id, token.session, refreshToken);
  }

  /** The owner of a valid token, which thereby counts as used. */
  userOf(token: string, kind: Token['kind']): User | undefined {
    const known = this.tokens.get(token);
    const now = this.world.clock.now();
    if (known?.kind !== kind || known.expiresAt <= now) return undefined;
    if (known.replaced !== undefined) this.end(known.replaced, now + OVERLAP);
    return users(this.world).get(known.userId);
  }

  /** Ends the session of an access token. The token itself stays valid until it expires. */
  close(accessToken: string): void {
    const session = this.tokens.get(accessToken)?.session;
    this.endAll((token) => token.kind === 'refresh' && token.session === session);
  }

  closeAll(user: User): void {
    this.endAll((token) => token.userId === user.id);
  }

  /** Describes a token by its owner, for the request log, which must not contain tokens. */
  describe(token: string): string | undefined {
    const known = this.tokens.get(token);
    if (!known) return undefined;
    const owner = users(this.world).get(known.userId)?.email ?? 'a deleted account';
    const state = known.expiresAt <= this.world.clock.now() ? 'expired ' : '';
    return `${state}${known.kind} token of ${owner}`;
  }

  private issuePair(userId: number, session: number, replaced?: string): TokenPair {
    const { accessTokenSeconds, refreshTokenSeconds } = settings(this.world);
    const issue = (kind: Token['kind'], seconds: number) => {
      const text = randomBytes(24).toString('base64url');
      const expiresAt = this.world.clock.now() + seconds * 1000;
      this.tokens.set(text, { kind, userId, session, expiresAt, replaced });
      return text;
    };
    return {
      access: issue('access', accessTokenSeconds),
      refresh: issue('refresh', refreshTokenSeconds),
    };
  }

  private endAll(matches: (token: Token) => boolean): void {
    for (const [text, token] of this.tokens) if (matches(token)) this.end(text, 0);
  }

  /** An expired token is kept, so that the request log can still name its owner. */
  private end(text: string, time: number): void {
    const token = this.tokens.get(text)!;
    this.tokens.set(text, { ...token, expiresAt: Math.min(token.expiresAt, time) });
  }
}

export const sessions = area((world) => new Sessions(world));

export function tokenOf(call: Call): string | undefined {
  const header = call.request.headers.authorization;
  return header?.startsWith('JWT ') ? header.slice(4) : undefined;
}

function currentUser(call: Call): User | undefined {
  const token = tokenOf(call);
  return token === undefined ? undefined : sessions(call.world).userOf(token, 'access');
}

/**
 * Requests besides GET that a frozen account may still send: they only read, or are part of every
 * start.
 */
const OPEN_WHILE_FROZEN = new Set([
  '/avatar/generate_counts',
  '/character/detail/',
  '/character/list/notroom/',
  '/chat/chatroom/list/',
  '/check_login_obj/',
  '/comment/get/',
  '/notification/comments/',
  '/notification/mentions/',
  '/picture/mention/',
  '/push/add/',
  '/reply/get/',
  '/ticket/dist/',
  '/ticket/get/',
  '/user/delete/',
  '/user/initial/',
  '/v3/timeline/followtimeline/',
]);

function isBarred({ method, path, world }: Call, user: User): boolean {
  const isAction = method !== 'GET' && !OPEN_WHILE_FROZEN.has(path);
  return isAction && restrictions(world).isFrozen(user.id, world.clock.now());
}

export function requireUser(call: Call): User {
  const user = currentUser(call);
  if (user && isBarred(call, user)) throw forbidden();
  if (user) return user;
  const detail =
    tokenOf(call) === undefined
      ? 'Authentication credentials were not provided.'
      : 'Given token not valid for any token type';
  throw new Refusal(401, { detail });
}
