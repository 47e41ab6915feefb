import { type RunningService, startService } from '../../service/app';

export interface ReceivedRequest {
  readonly method: string;
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
  readonly body: unknown;
  readonly authorization?: string;
  readonly status: number;
}

/** A journey's own local service. */
export class LocalService {
  private constructor(private readonly running: RunningService) {}

  static async start(client = 'dist'): Promise<LocalService> {
    return new LocalService(await startService({ port: 0, client }));
  }

  get url(): string {
    return this.running.url;
  }

  /** Calls one of the service's controls, which `service/README.md` lists. */
  async control<T = unknown>(path: string, body?: unknown, method?: string): Promise<T> {
    const answer = await fetch(`${this.url}/_control/${path}`, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { accept: 'application/json', 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await answer.text();
    if (!answer.ok) throw new Error(`${path}: ${answer.status} ${text}`);
    return (text === '' ? undefined : JSON.parse(text)) as T;
  }

  /** The client's requests to this path. */
  requests(path: string): Promise<readonly ReceivedRequest[]> {
    return this.control(`requests?path=${encodeURIComponent(path)}`);
  }

  close(): Promise<void> {
    return this.running.close();
  }
}

/** Turns off the daily gifts, whose pop-ups would cover the tabs. */
export function withoutBonus(service: LocalService): Promise<unknown> {
  return service.control('settings', { dailyBonus: false });
}
