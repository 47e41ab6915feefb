import { useEffect } from 'react';
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import {
  findOrdered,
  interruptedOrderProvider,
  picturesBefore,
} from '@/features/gen_common/state/picture_order';
import { isInForeground, onPause, onResume } from '@/platform/app_life';
import { exclusively, ifFree } from '@/platform/exclusive';
import { useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { type Result, resultOf } from '@/shared/domain/result';
import { type Ref, valueKey } from '@/state';
import { useProviderRef } from '@/state/react';
import { orderedInput, type T2iInput, type T2iPrompts, toSingle } from '../domain/t2i_input';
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
        const offered = ref.read(input);
        const { prompts } = offered;
        inDoubt = { prompts, order };
        const search = pictureOf(ref, order);
        const isUnchanged = () => isSameOrder(offered, ref.read(input));
        ref.notifier(interruptedOrderProvider).set({ rawPrompt: whole, isUnchanged, search });
        const picture = await search;
        ref.notifier(interruptedOrderProvider).set(undefined);
        if (!context.mounted) return;
        if (picture.ok) inDoubt = undefined;
        const isTaken = picture.ok && picture.value !== undefined;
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

/** Whether nothing was chosen between the two. */
function isSameOrder(before: T2iInput, now: T2iInput): boolean {
  // The first character is chosen by itself once the characters are loaded.
  const isAwaited = before.characters.slots?.length === 0;
  const characters = isAwaited ? before.characters : now.characters;
  return valueKey(orderedInput(before)) === valueKey(orderedInput({ ...now, characters }));
}

function orderOf(ref: Ref, { whole }: T2iPrompts): Order {
  const { known, since } = picturesBefore(ref);
  return [whole, String(since), ...known];
}

/** The service may have taken an order although the client ended before it heard of that. */
function pictureOf(
  ref: Ref,
  [rawPrompt, since, ...known]: Order,
): Promise<Result<GenerateHistory | undefined>> {
  const before = { known, since: Number(since) };
  return resultOf(() =>
    findOrdered(ref, before, (entry) => entry.type === 't2i' && entry.rawPrompt === rawPrompt),
  );
}
