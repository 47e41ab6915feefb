import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { waitingLinkProvider } from '../../state/waiting_link';
import { initUniLinks } from './init_uni_links';

export function openWaitingLink(context: BuildContext, ref: Ref): void {
  const link = ref.read(waitingLinkProvider);
  if (link === undefined) return;
  ref.notifier(waitingLinkProvider).set(undefined);
  void initUniLinks(context, ref, link);
}
