import { useEffect } from 'react';
import { generateHistoryRepositoryProvider } from '@/features/gen_common/history/data/generate_history_repository';
import { onPause, onResume } from '@/platform/app_life';
import { exclusively, ifFree } from '@/platform/exclusive';
import { useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { toSingle } from '../domain/t2i_input';
import type { T2iInputProvider } from '../state/t2i_input_notifier';

const key = 'unsentPrompt';
/** Stores what the history would show of it, if it was being ordered; otherwise "". */
const orderedKey = 'orderedPrompt';
const lock = 'velmora.prompt';

/**
 * A phone may end a hidden client without notice. The device therefore keeps an unsent prompt while
 * its user is away, and the first screen without a prompt of its own takes over what is left.
 */
export function useKeptPrompt(input: T2iInputProvider, hasOwn: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();

  useEffect(() => {
    const preferences = ref.read(preferenceProvider);
    const account = AuthPrefsDataSource.getEmail(ref);
    let forget = () => {};
    const keep = () => {
      forget();
      const { prompts } = ref.read(input);
      const { whole } = toSingle(prompts);
      if (whole === '' || !context.form.isUnsent) return;
      // Somebody else may have signed in in another browser tab meanwhile.
      if (AuthPrefsDataSource.getEmail(ref) !== account) return;
      void savePersonalText(ref, key, whole);
      void savePersonalText(ref, orderedKey, context.form.awaitsAcceptance ? prompts.whole : '');
      const end = new Promise<void>((resolve) => {
        forget = () => {
          // Another tab may have kept its own since.
          if (preferences.getText(key) === whole) void preferences.remove(key);
          resolve();
        };
      });
      // It is not for other tabs while this one lives.
      void exclusively(lock, () => end);
    };
    const stops = [onPause(keep), onResume(() => forget())];
    return () => {
      for (const stop of stops) stop();
      forget();
    };
  }, [context, ref, input]);

  useEffect(() => {
    if (hasOwn) return;
    const takeOver = async () => {
      const preferences = ref.read(preferenceProvider);
      const ordered = preferences.getText(key) && preferences.getText(orderedKey);
      const isPaid = ordered ? await isNewestPicture(ref, ordered) : false;
      await ifFree(lock, () => {
        const whole = preferences.getText(key);
        if (!whole || !context.mounted || ref.read(input).prompts.whole !== '') return;
        void preferences.remove(key);
        if (!isPaid) ref.notifier(input).updatePrompts({ whole });
      });
    };
    void takeOver();
  }, [context, ref, input, hasOwn]);
}

/** The service may have taken an order although the client ended before it heard of that. */
async function isNewestPicture(ref: Ref, rawPrompt: string): Promise<boolean> {
  const latest = await ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1);
  return latest.ok && latest.value[0]?.rawPrompt === rawPrompt;
}
