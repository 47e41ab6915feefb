/*
 * Renders the button in the bar of the result page that takes the user away from it. A picture
 * from the history gets a plain return button. For a new one, a tap first settles the edits, then
 * opens the finishing dialog, and only a confirmation there ends the road and may clear the
 * hashtag.
 */
import { PostCancelButton } from '@/features/gen_common/presentation/post_cancel_button';
import { hashtagProvider } from '@/features/gen_common/state/post_hashtag';
import { useBuildContext } from '@/router';
import { ReturnButton } from '@/shared/presentation/buttons/return_button';
import { mayLeaveEdits } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showingOverlayEntryProvider } from '@/shared/presentation/pip/pip_state';
import { useProviderRef } from '@/state/react';
import { GenerateFinishDialog } from './generate_finish_dialog';

const colorDesign = { iconColor: 'var(--strong)', backgroundColor: 'transparent' };

/** Goes back to the history, or leaves a new picture that isn't posted yet. */
export function LeaveButton({ isHistory }: { readonly isHistory: boolean }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  if (isHistory) return <ReturnButton colorDesign={colorDesign} />;

  const ask = async () => {
    if (!(await mayLeaveEdits(context))) return;
    const leave = () => {
      // Comes before the check below, which asks what is still open after this road has ended.
      context.endRoad();
      // What stays open, here or in the floating window, may be for the same hashtag.
      const staysOpen =
        context.router.app.client.root.canPop() || ref.read(showingOverlayEntryProvider);
      // The hashtag is kept if the root can still pop or an overlay entry is showing.
      if (!staysOpen) ref.notifier(hashtagProvider).set('');
    };
    showAppDialog(context, () => <GenerateFinishDialog onLeave={leave} />, {
      asksToLeave: context,
    });
  };
  return <PostCancelButton iconSize={24} onCancel={() => void ask()} />;
}
