import { version } from '../../../package.json';
import { type CloudSettings, postToCloud } from './cloud_service';
import { withoutSecrets } from './secrets';

export interface CrashReporter {
  setCollection(isOn: boolean): void;
  record(error: unknown, options: { readonly fatal: boolean }): void;
}

/** An error that repeats on every frame must not flood the service. */
const reportsPerMinute = 5;
const longestStack = 8_000;

export function createCrashReporter(settings: CloudSettings): CrashReporter {
  let isCollecting = true;
  let recent: number[] = [];
  // The browser aborts the requests of a closing page, which is no fault of the client's.
  let isLeft = false;
  for (const type of ['pagehide', 'pageshow']) {
    addEventListener(type, () => {
      isLeft = type === 'pagehide';
    });
  }
  return {
    setCollection(isOn) {
      isCollecting = isOn;
    },
    record(error, { fatal }) {
      const now = Date.now();
      recent = recent.filter((sentAt) => now - sentAt < 60_000);
      if (!isCollecting || isLeft || recent.length >= reportsPerMinute) return;
      recent.push(now);
      const { platform } = settings;
      const report = { ...describe(error), fatal, platform, version, at: new Date(now) };
      // An error about a report would only cause another report.
      postToCloud(settings, 'crash', report, { keepalive: true }).catch(() => {});
    },
  };
}

function describe(error: unknown): { message: string; stack: string } {
  const stack = error instanceof Error ? (error.stack ?? '') : '';
  return {
    message: withoutSecrets(String(error)).slice(0, longestStack),
    stack: withoutSecrets(stack).slice(0, longestStack),
  };
}
