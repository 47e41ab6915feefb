/*
 * Requests the consent address from the server and opens it. If the account turns out to be linked
 * already, it opens nothing and has the link state read again.
 */
import type { BuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { launchInApp } from '@/shared/presentation/launch_url';
import type { Ref } from '@/state';
import { requestXAuthorization } from '../data/x_link_requests';
import { connectXSettingProvider } from '../state/x_link';

/** Opens the page on which X asks for its user's consent. */
export function connectWithX(context: BuildContext, ref: Ref): Promise<void> {
  return appAsyncAction(context, ref, requestXAuthorization(ref), {
    holds: false,
    // The answer may arrive after the user has moved on, so the page opens only while this context
    // is still current. The invalidation does not depend on that.
    onSuccess: (authorization) => {
      if (authorization.kind === 'alreadyLinked') ref.invalidate(connectXSettingProvider);
      else if (context.isCurrent) void launchInApp(context, ref, authorization.url);
    },
  });
}
