/** Which requests to intercept. The path may end in "*". */
interface Matching {
  readonly method?: string;
  readonly path: string;
}

export interface Failure extends Matching {
  /** 0 cuts the connection, like a lost network. */
  readonly status: number;
  readonly body: unknown;
  /** Whether the service carries out the request first, so that only the answer is lost. */
  readonly acts?: boolean;
  times: number;
}

export interface Delay extends Matching {
  readonly milliseconds: number;
  times: number;
}

/** Failures and delays that tests have set for the next requests. */
export class Interventions {
  private failures: Failure[] = [];
  private delays: Delay[] = [];

  fail(failure: Failure): void {
    this.failures.push(failure);
  }

  delay(delay: Delay): void {
    this.delays.push(delay);
  }

  clear(): void {
    this.failures = [];
    this.delays = [];
  }

  takeFailure(method: string, path: string): Failure | undefined {
    return take(this.failures, method, path);
  }

  takeDelay(method: string, path: string): number {
    return take(this.delays, method, path)?.milliseconds ?? 0;
  }
}

function take<T extends Matching & { times: number }>(
  ordered: readonly T[],
  method: string,
  path: string,
): T | undefined {
  const found = ordered.find(
    (order) => order.times > 0 && matches(order.path, path) && (order.method ?? method) === method,
  );
  if (found) found.times -= 1;
  return found;
}

function matches(pattern: string, path: string): boolean {
  return pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : pattern === path;
}
