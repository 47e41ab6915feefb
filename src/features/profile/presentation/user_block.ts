import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { provider, type Ref } from '@/state';
import { requestBlockToggle } from '../data/people_repository';
import { tellBlock } from '../state/relations';

/** The user names for which the request is on its way. It flips, so a second would undo the first. */
const blocksInFlightProvider = provider(() => new Set<string>(), {
  name: 'blocksInFlightProvider',
  keepAlive: true,
});

/** Blocks somebody and leaves the pages that may show them, or lifts the block that stands. */
export async function userBlock(context: BuildContext, ref: Ref, username: string): Promise<void> {
  const inFlight = ref.read(blocksInFlightProvider);
  if (inFlight.has(username)) return;
  inFlight.add(username);
  const request = requestBlockToggle(ref, username).finally(() => inFlight.delete(username));
  const outcome = await orErrorScreen(context, request);
  if (outcome === undefined) return;
  const isBlocking = outcome === 'blocked';
  tellBlock(ref, username, isBlocking);
  const { l10n } = context;
  showToast(context, ref, isBlocking ? l10n.messageSuccessBlock : l10n.messageSuccessUnBlock);
  if (isBlocking) leavePages(context);
}

/** Any page may show the person, also in a tab that doesn't show now. */
function leavePages(context: BuildContext): void {
  const { root } = context.router.app;
  // Whoever has gone on meanwhile may be busy with something else above the tabs.
  if (context.mounted) root.popToRoot();
  for (const { stack } of root.pages[0]?.life.tabs?.tabs ?? []) stack?.popToRoot();
}
