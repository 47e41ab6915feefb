import type { Ref } from '@/state';
import { crashReporterProvider } from './device_providers';

/** Reports an error to crash reporting without telling the user. */
export function recordFailure(ref: Ref, error: unknown): void {
  ref.read(crashReporterProvider).record(error, { fatal: false });
}
