import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import { requestDesignCount } from '../../data/design_count_request';
import { takeDesignCount } from '../../state/avatar_change_times';

/** Refetches today's count of designs. A failure opens the error screen and is thrown. */
export async function getAvatarCounts(context: BuildContext, ref: Ref): Promise<void> {
  const count = await orErrorScreen(context, requestDesignCount(ref));
  if (typeof count === 'number') takeDesignCount(ref, count);
}

/** The same without waiting, for steps that don't need the count. */
export function refreshAvatarCounts(context: BuildContext, ref: Ref): void {
  getAvatarCounts(context, ref).catch((error) => recordFailure(ref, error));
}
