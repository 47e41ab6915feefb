/*
 * Turns an uploaded picture into a request for a character, or keeps its address for later if the
 * user is still a guest. A member who is editing a character has to confirm the change first. The
 * outcome is told by closing the page, by a toast, or by both.
 */
import type { BuildContext } from '@/router';
import type { I2cSourceUploadRouteArgs } from '@/router/routes';
import { whenMade } from '@/shared/network/make_once';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../../data/character_generate_repository';
import { i2cBaseImageS3Provider } from '../../state/held_design';
import { awaitCharacterFromPicture } from '../../state/refresh_own_characters';
import { showUserRegisterRecommendDialog } from '../user_register_recommend_dialog';

/**
 * Requests a character made from an uploaded picture, and closes the page with true. For a guest,
 * this happens at the end of the sign-up.
 */
export async function characterFromPicture(
  context: BuildContext,
  ref: Ref,
  url: string,
  picked: File,
  { isBeforeSignup, isEditingCharacter }: I2cSourceUploadRouteArgs,
): Promise<void> {
  if (isBeforeSignup) {
    ref.notifier(i2cBaseImageS3Provider).set(url);
    showUserRegisterRecommendDialog(context);
    return;
  }
  // Dismissing the dialog gives undefined, which counts as a refusal, so nothing is requested.
  if (isEditingCharacter && !(await confirmChange(context))) return;
  const designs = ref.read(characterGenerateRepositoryProvider);
  // For example "cat.png 2048": the same file gives the same text whatever address its upload
  // received.
  const picture = `${picked.name} ${picked.size}`;
  const result = await context.hold(designs.createCharacterFromImage(url, { picture }));
  const { creating, characterLimit, errorOccurred } = context.l10n;
  // Comes before the check for failure, because a request that seemed to fail may still turn out
  // to have made the character.
  whenMade(result, () => {
    void awaitCharacterFromPicture(ref);
    if (!context.isCurrent) showToast(context, ref, creating);
    // Found late, another picture may be on its way.
    if (!context.form.isTouched) context.close(true);
  });
  if (result.ok) return;
  const message = result.error.code === 'limitExceeded' ? characterLimit : errorOccurred;
  showToast(context, ref, message, { type: 'error' });
}

/**
 * Gives true only through the confirm button.
 */
function confirmChange(context: BuildContext): Promise<boolean | undefined> {
  return showAppDialog<boolean>(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.visualChangeConfirmDialogTitle}
      message={dialog.l10n.visualChangeConfirmDialogContent}
      confirmText="OK"
      onConfirm={() => dialog.close(true)}
    />
  )).closed;
}
