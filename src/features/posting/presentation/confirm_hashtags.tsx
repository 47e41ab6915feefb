import { isSafetyStringList } from '@/features/gen_common/prompt/presentation/is_safety_string_list';
import { NSFWDialog } from '@/features/gen_common/prompt/presentation/nsfw_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';

/** Whether to send a caption with these hashtags. False if the user leaves during the check. */
export async function confirmHashtags(
  context: BuildContext,
  ref: Ref,
  hashtags: readonly string[],
): Promise<boolean> {
  if (hashtags.length === 0) return true;
  const isSafe = await context.check(isSafetyStringList(context, ref, hashtags));
  if (isSafe === false) showAppDialog(context, () => <NSFWDialog />);
  return isSafe === true;
}
