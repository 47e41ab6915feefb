import { maintenanceNoticeProvider } from '@/features/out_of_service/state/maintenance_state';
import { initialLink, onLink } from '@/platform/links';
import type { AppRouter, BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { isPasswordReset } from '../../domain/deep_link';

/**
 * Opens the link that started the client, and each later one, as soon as there is a page for it.
 * Links to reset a password also work without a session; all others wait for the tabs, and during a
 * maintenance all links wait.
 */
export function initDeepLink(router: AppRouter, ref: Ref): void {
  let waiting: string | undefined;
  const openWaiting = () => {
    if (waiting === undefined) return;
    const page = pageFor(waiting, router, ref);
    if (page === undefined) return;
    void follow(page.context, ref, waiting);
    waiting = undefined;
  };
  const open = (link: string) => {
    waiting = link;
    openWaiting();
  };
  router.subscribe(openWaiting);
  ref.listen(maintenanceNoticeProvider, openWaiting);
  void initialLink().then((link) => link !== undefined && open(link));
  onLink(open);
}

/** The page above which the link can open now. */
function pageFor(link: string, { root }: AppRouter, ref: Ref) {
  const { pages, top } = root;
  const isClosed =
    top?.route.name === 'MaintenanceRoute' || ref.read(maintenanceNoticeProvider) !== undefined;
  if (isClosed) return undefined;
  return pages.find(({ life }) => life.tabs) ?? (isPasswordReset(link) ? top : undefined);
}

/** Loaded on demand: most starts have no link. */
async function follow(context: BuildContext, ref: Ref, link: string): Promise<void> {
  const code = await import('./init_uni_links').catch(() => undefined);
  if (code !== undefined) await code.initUniLinks(context, ref, link);
  else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}
