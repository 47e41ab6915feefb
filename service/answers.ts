/** An answer with more to say than a JSON value and status 200. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: unknown,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

/** Thrown by a handler to answer with an error status. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`${status}: ${JSON.stringify(body)}`);
  }
}

/** The service's plain "done": clients compare this body letter by letter. */
export const OK = { message: 'OK' } as const;
