import { writeClipboard } from '@/platform/clipboard';
import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';

export async function copyText(context: BuildContext, ref: Ref, text: string): Promise<void> {
  try {
    await writeClipboard(text);
  } catch {
    showToast(context, ref, context.l10n.error, { type: 'error' });
    return;
  }
  showToast(context, ref, context.l10n.copiedToClipboard);
}
