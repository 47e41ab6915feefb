/** For answers other than JSON with status 200. */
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

/** The plain "done" and "no" of many requests. Clients compare these bodies literally. */
export const OK = { message: 'OK' } as const;
export const NG = { message: 'NG' } as const;

export function notFound(): Refusal {
  return new Refusal(404, { detail: 'Not found.' });
}

export function forbidden(): Refusal {
  return new Refusal(403, { detail: 'You do not have permission to perform this action.' });
}

export function fieldRefusal(name: string, message: string): Refusal {
  return new Refusal(400, { [name]: [message] });
}
