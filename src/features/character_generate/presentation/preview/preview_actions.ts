/*
 * Carries out the two choices offered on a preview: remaking the design or completing it. Both end
 * by closing the same context, a remake without a value and a registration with 'registered', so
 * whoever opened the preview can tell the outcomes apart. A failed registration throws before it
 * gets that far.
 */
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { whenMade } from '@/shared/network/make_once';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import {
  characterGenerateRepositoryProvider,
  type Registration,
} from '../../data/character_generate_repository';
import { isAtDailyLimit } from '../../state/avatar_change_times';
import { refreshOwnCharacters } from '../../state/refresh_own_characters';
import { refreshAvatarCounts } from '../limits/get_avatar_counts';
import { showAvatarVisualChangeLimitReachDialog } from '../limits/limit_dialogs';

/** What has become of the design; undefined if its user goes on with it. */
export type PreviewEnd = 'registered' | 'dropped';

export function endPreview(context: BuildContext, end: PreviewEnd): void {
  context.close(end);
}

/** "Remake": goes back to the design screen, unless today's limit of designs is reached. */
export function retryAvatar(context: BuildContext, ref: Ref, isNewDesign: boolean): void {
  // Checked first, so at the limit the preview stays open and no retry is logged.
  if (isAtDailyLimit(ref)) {
    showAvatarVisualChangeLimitReachDialog(context);
    return;
  }
  if (isNewDesign) {
    ref.read(amplitudeServiceProvider).logEvent('characterRetry', { Type: 'Addition' });
  }
  context.close();
  refreshAvatarCounts(context, ref);
}

/** "Complete": throws if the service refuses, and the preview stays open for another attempt. */
export async function registerAvatar(
  context: BuildContext,
  ref: Ref,
  registration: Registration,
  isFirstCharacter: boolean,
): Promise<void> {
  const { characterId } = registration;
  // Set before the request, so it stays set even if the registration then fails.
  if (isFirstCharacter) {
    ref.notifier(appBoolPreferenceProvider('shouldShowAvatarCreateTutorial')).update(true);
  }
  const repository = ref.read(characterGenerateRepositoryProvider);
  const result = await repository.registerCharacterDesign(registration);
  // Without a characterId the design becomes a new character. The event is logged before the
  // result is checked, so a refused attempt is logged too.
  const Type = characterId === undefined ? 'Addition' : 'Edit';
  ref.read(amplitudeServiceProvider).logEvent('characterRegister', { Type });
  if (!result.ok) {
    // A registration that failed here may still turn out to have been made. The characters are
    // then refreshed, though this attempt throws all the same.
    whenMade(result, () => void refreshOwnCharacters(ref, characterId));
    throw result.error;
  }

  await refreshOwnCharacters(ref, characterId);
  if (!context.isCurrent) {
    const { avatarCreatedNotify, characterSettingsUpdated } = context.l10n;
    const isNew = characterId === undefined;
    showToast(context, ref, isNew ? avatarCreatedNotify : characterSettingsUpdated);
  }
  // Awaited, so that the preview closes only once the dialog is done.
  await showMissionClearDialog(context, ref, result.value);
  endPreview(context, 'registered');
}
