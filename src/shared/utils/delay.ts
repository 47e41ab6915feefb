/** How long, in milliseconds, anybody is made to wait for an answer that may never come. */
export const patience = 10_000;

export function delay(milliseconds: number): Promise<void> {
  return new Promise((done) => setTimeout(done, milliseconds));
}
