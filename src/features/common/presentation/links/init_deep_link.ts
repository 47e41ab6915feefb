import { maintenanceNoticeProvider } from '@/features/out_of_service/state/maintenance_state';
import { canReloadPage } from '@/platform/app_life';
import { startAnew } from '@/platform/launch_fragment';
import { onLink } from '@/platform/links';
import type { AppRouter, BuildContext } from '@/router';
import { areChangesAnswered } from '@/shared/network/changes_under_way';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { isPasswordReset } from '../../domain/deep_link';

/**
 * Opens the link that started the client, and each later one, as soon as there is a page for it.
 * Links to reset a password also work without a session; all others wait for the tabs, and during a
 * maintenance all links wait.
 */
export function initDeepLink(router: AppRouter, ref: Ref): void {
  let waiting: { readonly link: string; readonly end: (outcome: unknown) => void } | undefined;
  const openWaiting = () => {
    if (waiting === undefined) return;
    const { link, end } = waiting;
    const page = pageFor(link, router, ref);
    if (page === undefined) return;
    waiting = undefined;
    void follow(page.context, ref, link).then(end);
  };
  router.subscribe(openWaiting);
  ref.listen(maintenanceNoticeProvider, openWaiting);
  onLink(
    (link) =>
      new Promise((end) => {
        waiting = { link, end };
        openWaiting();
      }),
  );
}

/** The page above which the link can open now. */
function pageFor(link: string, { root }: AppRouter, ref: Ref) {
  const { pages, top } = root;
  const isClosed =
    top?.route.name === 'MaintenanceRoute' || ref.read(maintenanceNoticeProvider) !== undefined;
  if (isClosed) return undefined;
  return pages.find(({ life }) => life.tabs) ?? (isPasswordReset(link) ? top : undefined);
}

/** Whether the code for links was missed since the client has started. */
let hasMissedCode = false;

/** Loaded on demand: most starts have no link. */
async function follow(context: BuildContext, ref: Ref, link: string): Promise<unknown> {
  const code = await import('./init_uni_links').catch(() => undefined);
  if (code !== undefined) return code.initUniLinks(context, ref, link);
  // Some browsers never ask again for code that they have missed. The next start opens the link.
  const canReload = hasMissedCode && (await canReloadPage()) && (await areChangesAnswered());
  hasMissedCode = true;
  if (canReload && !context.router.app.hasUnsentWork) return startAnew();
  showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  return false;
}
