import type { Ref } from '@/state';
import { crashReporterProvider } from './device_providers';

/** Tells crash reporting of a failure that the client lives through. The user hears nothing. */
export function recordFailure(ref: Ref, error: unknown): void {
  ref.read(crashReporterProvider).record(error, { fatal: false });
}
