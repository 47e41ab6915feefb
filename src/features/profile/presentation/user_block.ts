import type { BuildContext } from '@/router';
import type { FormTest } from '@/router/stack_router';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { requestBlockToggle } from '../data/people_repository';
import { requestProfile } from '../data/profile_requests';
import { tellBlock } from '../state/relations';

type BlockState = 'blocked' | 'lifted';

/** Blocks somebody and closes the pages that may show them, or unblocks a blocked person. */
export async function userBlock(
  context: BuildContext,
  ref: Ref,
  username: string,
  wanted: BlockState = 'blocked',
): Promise<void> {
  const start = performance.now();
  const change = await changeBlock(ref, username, wanted);
  whenMade(change, (state) => {
    const isBlocking = state === 'blocked';
    tellBlock(ref, username, isBlocking);
    const { l10n } = context;
    showToast(context, ref, isBlocking ? l10n.messageSuccessBlock : l10n.messageSuccessUnBlock);
    if (isBlocking) leavePages(context, start);
  });
  await orErrorScreen(context, change);
}

/** For a menu, which closes before the answer: the page is held instead, and tells a failure. */
export function blockFromMenu(context: BuildContext, ref: Ref, username: string): Promise<void> {
  const blocking = userBlock(context, ref, username);
  return context.hold(blocking.catch((error: unknown) => reportFailure(context, ref, error)));
}

/**
 * Closes all pages, as any of them may show the person, even in a hidden tab. Those that were opened
 * after the block was sent stay.
 */
function leavePages(context: BuildContext, start: number): void {
  const { root, tabs } = context.router.app;
  const stays: FormTest = (form) => form.isTouched || form.openedAt > start;
  root.popToRoot(stays);
  tabs?.popToRoot(stays);
}

/** The request toggles the block, so a second one would undo the first. */
function changeBlock(ref: Ref, username: string, wanted: BlockState): Promise<Result<BlockState>> {
  return makeOnce<BlockState>(ref, {
    key: `${username} is ${wanted}`,
    send: () => requestBlockToggle(ref, username),
    async find() {
      const user = valueOrThrow(await requestProfile(ref, username));
      const state = user !== 'unknown' && user.isBlocking ? 'blocked' : 'lifted';
      return state === wanted ? success(state) : undefined;
    },
  });
}
