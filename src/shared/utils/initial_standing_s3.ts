import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import type { Ref } from '@/state';

/** The standing picture of a character without one of its own. */
export function initialStandingS3(ref: Ref): string {
  return ref.read(abTestConfigProvider).defaultStandingS3;
}
