import type { Persona } from '@/features/character/domain/persona';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { translateText } from '@/features/gen_common/prompt/data/translate_text';
import { checkNSFWWord } from '@/features/gen_common/prompt/domain/check_nsfw_word';
import { NSFWDialog } from '@/features/gen_common/prompt/presentation/nsfw_dialog';
import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';

interface PersonaChange {
  readonly characterId: number;
  readonly changes: Partial<Persona>;
  /** The text to check for sensitive words. */
  readonly checkText: string;
}

/**
 * Checks a change and saves it. Whoever leaves the form meanwhile has confirmed it, and is told what
 * came of it.
 */
export async function savePersona(
  context: BuildContext,
  ref: Ref,
  { characterId, changes, checkText }: PersonaChange,
): Promise<void> {
  const provider = characterDetailsProvider(characterId);
  // The saved persona is still needed if all of the character's pages are left during the check.
  const release = ref.listen(provider, () => {});
  if (await isSensitive(ref, checkText).finally(release)) {
    showAppDialog(context, () => <NSFWDialog />);
    return;
  }
  const saved = await ref.notifier(provider).savePersona(changes);
  if (saved.ok) {
    showToast(context, ref, context.l10n.characterSettingsUpdated);
    if (saved.value === 'updated')
      ref.read(amplitudeServiceProvider).logEvent('saveCharacterSettings');
  } else {
    showToast(context, ref, context.l10n.messageNetworkError, { type: 'error', position: 'top' });
  }
}

/** The check only knows English words. A text that can't be translated is checked as typed. */
async function isSensitive(ref: Ref, text: string): Promise<boolean> {
  if (text === '') return false;
  const english = await translateText(ref, text);
  const { sensitivityLevel } = await checkNSFWWord(
    ref,
    english.ok ? english.value : text,
    'strong',
  );
  return sensitivityLevel === 'strong';
}
