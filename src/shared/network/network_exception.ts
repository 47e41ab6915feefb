/** An answer with a failing status. */
export class NetworkException extends Error {
  override readonly name = 'NetworkException';

  constructor(
    readonly body: string,
    readonly statusCode: number,
  ) {
    super(`${statusCode}: ${body}`);
  }

  override toString(): string {
    return this.message;
  }
}
