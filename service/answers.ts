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

/** The service's plain "done" and "no": clients compare these bodies letter by letter. */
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
