import { maintenanceNoticeProvider } from '@/features/out_of_service/state/maintenance_state';
import { initialLink, onLink } from '@/platform/links';
import type { AppRouter, BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { isPasswordReset } from '../../domain/deep_link';
import { waitingLinkProvider } from '../../state/waiting_link';

/**
 * Opens the link that started the client, and each later one, once the first page is open. Links to
 * reset a password also work without a session; all others wait for the tabs, and during a
 * maintenance all links wait.
 */
export function initDeepLink(router: AppRouter, ref: Ref): void {
  const open = (link: string) => {
    const { pages, top } = router.root;
    const shell = pages.find(({ route }) => route.name === 'RouteContainer');
    const isClosed =
      top?.route.name === 'MaintenanceRoute' || ref.read(maintenanceNoticeProvider) !== undefined;
    const page = shell ?? (isPasswordReset(link) ? top : undefined);
    if (page && !isClosed) void follow(page.context, ref, link);
    else ref.notifier(waitingLinkProvider).set(link);
  };
  void initialLink().then((link) => link !== undefined && open(link));
  onLink(open);
}

/** Loaded on demand: most starts have no link. */
async function follow(context: BuildContext, ref: Ref, link: string): Promise<void> {
  const code = await import('./init_uni_links').catch(() => undefined);
  if (code !== undefined) await code.initUniLinks(context, ref, link);
  else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}
