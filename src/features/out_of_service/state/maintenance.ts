import { superUserProvider } from '@/features/profile/state/super_user_provider';
import type { Ref } from '@/state';

/** Staff may use the service while it is closed to everybody else. */
export function isMaintenanceOn(ref: Ref): boolean {
  return !ref.read(superUserProvider);
}
