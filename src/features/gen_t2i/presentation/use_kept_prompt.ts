import { useEffect } from 'react';
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import { findOrdered, picturesBefore } from '@/features/gen_common/state/picture_order';
import { isInForeground, onPause, onResume } from '@/platform/app_life';
import { exclusively, ifFree } from '@/platform/exclusive';
import { useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { type T2iPrompts, toSingle } from '../domain/t2i_input';
import type { T2iInputProvider } from '../state/t2i_input_notifier';

const key = 'unsentPrompt';
/** Stores the `Order` of that prompt. Earlier versions have stored a text, which is ignored. */
const orderKey = 'orderedPrompt';
const lock = 'velmora.prompt';

/**
 * If a prompt was being ordered: what the history would show of it, and what tells its picture from
 * those that were there before. Otherwise empty.
 */
type Order = readonly string[];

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
    const forgetText = (text: string) => {
      // Another tab may have kept its own since.
      if (preferences.getText(key) === text) void preferences.remove(key);
    };
    let forget = () => {};
    /** The prompt that was taken over, until it is known what came of its order. */
    let inDoubt: { readonly prompts: T2iPrompts; readonly order: Order } | undefined;

    const keep = () => {
      forget();
      const { prompts } = ref.read(input);
      const { whole } = toSingle(prompts);
      if (whole === '' || !context.form.isUnsent) return;
      // Somebody else may have signed in in another browser tab meanwhile.
      if (AuthPrefsDataSource.getEmail(ref) !== account) return;
      const earlier = prompts === inDoubt?.prompts ? inDoubt.order : [];
      void savePersonalText(ref, key, whole);
      const order = context.form.awaitsAcceptance ? orderOf(ref, prompts) : earlier;
      void savePersonalText(ref, orderKey, order);
      const end = new Promise<void>((resolve) => {
        forget = () => {
          forgetText(whole);
          resolve();
        };
      });
      // It is not for other tabs while this one lives.
      void exclusively(lock, () => end);
    };

    const takeOver = async () => {
      const whole = preferences.getText(key);
      if (!whole || !context.mounted || ref.read(input).prompts.whole !== '') return;
      forget = () => forgetText(whole);
      ref.notifier(input).updatePrompts({ whole });
      const order = preferences.getTextList(orderKey) ?? [];
      if (order.length > 0) {
        const { prompts } = ref.read(input);
        inDoubt = { prompts, order };
        const isTaken = await wasTaken(ref, order);
        if (!context.mounted) return;
        if (isTaken !== undefined) inDoubt = undefined;
        const { isUnsent, awaitsAcceptance } = context.form;
        const isUntouched = ref.read(input).prompts === prompts && isUnsent && !awaitsAcceptance;
        if (isTaken && isUntouched) ref.notifier(input).updatePrompts({ whole: '' });
      }
      forget();
      if (!isInForeground()) keep();
    };

    if (!hasOwn) void ifFree(lock, takeOver);
    const stops = [onPause(keep), onResume(() => forget())];
    return () => {
      for (const stop of stops) stop();
      forget();
    };
  }, [context, ref, input, hasOwn]);
}

function orderOf(ref: Ref, { whole }: T2iPrompts): Order {
  const { known, since } = picturesBefore(ref);
  return [whole, String(since), ...known];
}

/**
 * The service may have taken an order although the client ended before it heard of that. Undefined
 * if the history can't be read.
 */
async function wasTaken(
  ref: Ref,
  [rawPrompt, since, ...known]: Order,
): Promise<boolean | undefined> {
  const before = { known, since: Number(since) };
  const isOfPrompt = ({ type, rawPrompt: words }: GenerateHistory) =>
    type === 't2i' && words === rawPrompt;
  return findOrdered(ref, before, isOfPrompt).then(
    (picture) => picture !== undefined,
    () => undefined,
  );
}
