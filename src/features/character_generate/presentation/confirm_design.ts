/*
 * Handles "Done" on the design screen. It first turns away a press that comes too early or with an
 * incomplete choice of colours, then resets the choices to those of the visible picture, so that
 * what is confirmed is what the user sees. A guest is then invited to sign up or told to wait. For
 * a member, the design is confirmed within the daily limit and handed to the preview, whose result
 * decides whether the design page closes.
 */
import { hapticImpact } from '@/platform/haptics';
import type { BuildContext } from '@/router';
import { type V3CharacterGenerateRouteArgs, V3CharacterPreviewRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { updateCurrentHistory } from '../domain/character_generate_history';
import { unmetColorCount } from '../domain/selection_checks';
import { countDesign, isAtDailyLimit } from '../state/avatar_change_times';
import { changeHistory, currentEntry, type Design } from '../state/design_state';
import { guestMustWaitUntil } from '../state/guest_allowance';
import { i2cBaseImageS3Provider } from '../state/held_design';
import type { DesignActions } from './design_actions';
import { categoryLabel } from './labels';
import { getAvatarCounts, refreshAvatarCounts } from './limits/get_avatar_counts';
import {
  showAvatarGenerationLimitDialog,
  showGenerateAvatarLimitDialog,
} from './limits/limit_dialogs';
import type { PreviewEnd } from './preview/preview_actions';
import { showUserRegisterRecommendDialog } from './user_register_recommend_dialog';

/** "Done": takes a guest to the sign-up, and a member to the preview. */
export async function handleCharacterConfirmation(
  context: BuildContext,
  ref: Ref,
  actions: DesignActions,
  { beforeUserRegistrationComplete, sourceCharacter }: V3CharacterGenerateRouteArgs,
): Promise<void> {
  const { design } = actions;
  const entry = currentEntry(ref, design);
  if (entry === undefined) return;
  // A picture that has been missing for 30 seconds without a queued request no longer counts as
  // pending, so the user can go on with the visible one.
  if (actions.requests.isPending) {
    showToast(context, ref, context.l10n.pleaseWaitForIllustrationCompletion, { type: 'loading' });
    return;
  }
  if (entry.isOriginal) return context.close();
  // Must come before `returnToPicture`, which replaces the choices. If a scheme needs two colours
  // and one is selected, the user is warned here; otherwise the unfinished change would vanish and
  // the older picture would be confirmed without a word.
  if (!validateSelections(context, ref, design)) return;
  // Keeps the design in the visible picture, even if a later one was refused or never arrived.
  actions.returnToPicture();
  // That picture may have been requested with only one colour of a pair selected.
  if (!validateSelections(context, ref, design)) return;
  hapticImpact('heavy');
  ref.invalidate(i2cBaseImageS3Provider);
  if (beforeUserRegistrationComplete) inviteToSignUp(context, ref);
  else if (await context.hold(confirmWithinLimit(context, ref, design))) {
    refreshAvatarCounts(context, ref);
    const end = await context.push<PreviewEnd>(
      V3CharacterPreviewRoute({ design, sourceCharacter }),
    );
    // Without a result from the preview, this page stays open and the design can be changed
    // further. Any other end closes it too, passing `true` only for 'registered'.
    if (end !== undefined) context.close(end === 'registered');
  }
}

/**
 * Stops at the first category with a wrong number of colours, so one press shows one toast. With
 * two wanted and one selected, the count is 2 and the check fails. A category with nothing
 * selected, or whose scheme has no fixed number, passes.
 */
function validateSelections(context: BuildContext, ref: Ref, design: Design): boolean {
  const { l10n } = context;
  const selection = ref.read(design.selectionProvider);
  for (const category of selection.selections.keys()) {
    const count = unmetColorCount(selection, category);
    if (count === undefined) continue;
    const warning = l10n.warningCategoryCount(categoryLabel(l10n, category), count);
    showToast(context, ref, warning, { type: 'warning' });
    return false;
  }
  return true;
}

/**
 * A guest who has to wait sees the time instead of the invitation, and the event is logged only
 * when the invitation is really shown.
 */
function inviteToSignUp(context: BuildContext, ref: Ref): void {
  const until = guestMustWaitUntil(ref, new Date());
  if (until !== undefined) {
    showGenerateAvatarLimitDialog(context, until);
    return;
  }
  const explanation = String(ref.read(abTestConfigProvider).signUpDialogExplanation);
  ref.read(amplitudeServiceProvider).logEvent('showSignUpDialog', { explanation });
  showUserRegisterRecommendDialog(context);
}

/** Returns whether the design is confirmed. If not, the user has been told why. */
async function confirmWithinLimit(
  context: BuildContext,
  ref: Ref,
  design: Design,
): Promise<boolean> {
  await getAvatarCounts(context, ref);
  // Read after the wait for the counts, because the page may have been closed in the meantime.
  const entry = currentEntry(ref, design);
  if (!context.mounted || entry === undefined) return false;
  // If the chibi never arrived, it is requested again.
  if (entry.avatarId !== undefined && entry.distortingImage.image !== undefined) return true;
  // Reached only if the entry still has to be confirmed. An entry with an avatar id and its image
  // has passed above, so it can be previewed again even at the limit.
  if (isAtDailyLimit(ref)) {
    showAvatarGenerationLimitDialog(context);
    return false;
  }
  const result = await ref.read(characterGenerateRepositoryProvider).confirmCharacterDesign(entry);
  if (!result.ok) {
    showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
    return false;
  }
  // Counted only after a success, so a failed attempt doesn't use up the daily limit.
  countDesign(ref);
  // Stores the answer in the current history entry, the one that the check for an avatar id reads
  // at the next "Done".
  changeHistory(ref, design, (history) => updateCurrentHistory(history, result.value));
  ref.read(amplitudeServiceProvider).logEvent('confirmCharacter');
  return true;
}
