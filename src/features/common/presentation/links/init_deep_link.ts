import { initialLink, onLink } from '@/platform/links';
import type { AppRouter, BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { isPasswordReset } from '../../domain/deep_link';
import { waitingLinkProvider } from '../../state/waiting_link';

/**
 * Follows the link that started the client and each later one, once the first page is open. Whoever
 * resets a password is signed out; all other links wait for the tab shell, and in a maintenance all.
 */
export function initDeepLink(router: AppRouter, ref: Ref): void {
  const open = (link: string) => {
    const { pages, top } = router.root;
    const shell = pages.find(({ route }) => route.name === 'RouteContainer');
    const isClosed = top?.route.name === 'MaintenanceRoute';
    const page = shell ?? (isPasswordReset(link) && !isClosed ? top : undefined);
    if (page) void follow(page.context, ref, link);
    else ref.notifier(waitingLinkProvider).set(link);
  };
  void initialLink().then((link) => link !== undefined && open(link));
  onLink(open);
}

/** Most starts have no link, and do without the code that knows where links lead. */
async function follow(context: BuildContext, ref: Ref, link: string): Promise<void> {
  const code = await import('./init_uni_links').catch(() => undefined);
  if (code !== undefined) await code.initUniLinks(context, ref, link);
  else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}
