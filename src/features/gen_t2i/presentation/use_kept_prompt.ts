import { useEffect } from 'react';
import { unansweredOrdersProvider } from '@/features/gen_common/state/picture_order';
import { isInForeground, onPause, onReconnect, onResume } from '@/platform/app_life';
import { exclusively, ifFree } from '@/platform/exclusive';
import { useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useProviderRef } from '@/state/react';
import { toSingle } from '../domain/t2i_input';
import {
  forgetPrompt,
  isOrderTaken,
  type KeptPrompt,
  keepPrompt,
  keptPrompts,
} from '../state/kept_prompts';
import type { T2iInputProvider } from '../state/t2i_input_notifier';

const lock = 'velmora.prompt';

/**
 * A phone may end a hidden client without notice. The device therefore keeps an unsent prompt while
 * its user is away, and the first screen without a prompt of its own takes over what is left. If the
 * prompt was being ordered, that waits until the history tells that there is no picture of it.
 */
export function useKeptPrompt(input: T2iInputProvider, hasOwn: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();

  useEffect(() => {
    const account = AuthPrefsDataSource.getEmail(ref);
    let forget = () => {};
    /** What is stored is not for other tabs while this one lives. */
    const holdBack = (prompt: KeptPrompt) => {
      const end = new Promise<void>((resolve) => {
        forget = () => {
          forgetPrompt(ref, prompt);
          resolve();
        };
      });
      void exclusively(lock, () => end);
    };

    const keep = () => {
      forget();
      const { prompts } = ref.read(input);
      const { whole } = toSingle(prompts);
      const before = ref.read(unansweredOrdersProvider).get(prompts.whole);
      if (whole === '' || !(before || context.form.isUnsent)) return;
      // Somebody else may have signed in in another browser tab meanwhile.
      if (AuthPrefsDataSource.getEmail(ref) !== account) return;
      const prompt = { whole, order: before && { rawPrompt: prompts.whole, before } };
      keepPrompt(ref, prompt);
      holdBack(prompt);
    };

    const takeOver = async () => {
      for (const prompt of keptPrompts(ref)) {
        const isTaken = await isOrderTaken(ref, prompt);
        if (!isTaken.ok) return;
        if (isTaken.value) forgetPrompt(ref, prompt);
        else if (context.mounted && ref.read(input).prompts.whole === '') {
          ref.notifier(input).updatePrompts({ whole: prompt.whole });
          if (isInForeground()) forgetPrompt(ref, prompt);
          else holdBack(prompt);
        }
      }
    };

    const stops = [onPause(keep), onResume(() => forget())];
    const isClosed = new Promise<void>((resolve) => stops.push(resolve));
    const look = () => void ifFree(lock, () => Promise.race([takeOver(), isClosed]));
    if (!hasOwn) {
      look();
      stops.push(onReconnect(look));
    }
    return () => {
      for (const stop of stops) stop();
      forget();
    };
  }, [context, ref, input, hasOwn]);
}
