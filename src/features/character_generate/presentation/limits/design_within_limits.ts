import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { isReachLimit } from '@/features/character/domain/character_list_response';
import { charactersProvider } from '@/features/character/state/characters';
import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { isAtDailyLimit } from '../../state/avatar_change_times';
import { navigateToCharacterGenerateScreen } from '../open_design';
import {
  showAvatarVisualChangeLimitReachDialog,
  showCharacterRegisterLimitReachedDialog,
} from './limit_dialogs';

/** Opens a new design, or shows the limit that was reached. The screen must watch the list. */
export function designWithinLimits(context: BuildContext, ref: Ref): void {
  if (isAtDailyLimit(ref)) showAvatarVisualChangeLimitReachDialog(context);
  else if (isReachLimit(ref.read(charactersProvider))) {
    showCharacterRegisterLimitReachedDialog(context);
  } else void navigateToCharacterGenerateScreen(context, ref);
}

/** An existing character needs no room in the list. */
export function redesignWithinLimit(
  context: BuildContext,
  ref: Ref,
  sourceCharacter: CharacterDetail,
): void {
  if (isAtDailyLimit(ref)) showAvatarVisualChangeLimitReachDialog(context);
  else void navigateToCharacterGenerateScreen(context, ref, { sourceCharacter });
}
