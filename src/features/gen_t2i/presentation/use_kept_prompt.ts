import { useEffect } from 'react';
import {
  findOrdered,
  type PicturesBefore,
  unansweredOrdersProvider,
} from '@/features/gen_common/state/picture_order';
import { isInForeground, onPause, onReconnect, onResume } from '@/platform/app_life';
import { exclusively, ifFree } from '@/platform/exclusive';
import { useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { resultOf } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';
import { toSingle } from '../domain/t2i_input';
import type { T2iInputProvider } from '../state/t2i_input_notifier';

const unsentKey = 'unsentPrompt';
/** Stores a list of `OrderedPrompt`, as JSON. */
const orderedKey = 'promptsInDoubt';
const lock = 'velmora.prompt';

/** In milliseconds: the service may still be taking an order when the client has ended. */
const longestOrder = 5000;

/** A prompt that was being ordered. */
interface OrderedPrompt {
  readonly whole: string;
  /** What the history would show of it. */
  readonly rawPrompt: string;
  readonly before: PicturesBefore;
  readonly keptAt: number;
}

/**
 * A phone may end a hidden client without notice. The device therefore keeps an unsent prompt while
 * its user is away, and the first screen without a prompt of its own takes over what is left. If the
 * prompt was being ordered, that waits until the history tells that there is no picture of it.
 */
export function useKeptPrompt(input: T2iInputProvider, hasOwn: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();

  useEffect(() => {
    const preferences = ref.read(preferenceProvider);
    const account = AuthPrefsDataSource.getEmail(ref);
    const orders = () => preferences.getTextList(orderedKey) ?? [];
    const forgetOrder = (order: string) =>
      void savePersonalText(
        ref,
        orderedKey,
        orders().filter((one) => one !== order),
      );
    const forgetText = (text: string) => {
      // Another tab may have kept its own since.
      if (preferences.getText(unsentKey) === text) void preferences.remove(unsentKey);
    };
    let forget = () => {};

    const keep = () => {
      forget();
      const { prompts } = ref.read(input);
      const { whole } = toSingle(prompts);
      if (whole === '' || !context.form.isUnsent) return;
      // Somebody else may have signed in in another browser tab meanwhile.
      if (AuthPrefsDataSource.getEmail(ref) !== account) return;
      const before = ref.read(unansweredOrdersProvider).get(context.form.content);
      const ordered = { whole, rawPrompt: prompts.whole, before, keptAt: Date.now() };
      const order = JSON.stringify(ordered);
      if (before) void savePersonalText(ref, orderedKey, [...orders(), order]);
      else void savePersonalText(ref, unsentKey, whole);
      const end = new Promise<void>((resolve) => {
        forget = () => {
          if (before) forgetOrder(order);
          else forgetText(whole);
          resolve();
        };
      });
      // It is not for other tabs while this one lives.
      void exclusively(lock, () => end);
    };

    const offer = (whole: string, forgetIt: () => void) => {
      if (!context.mounted || ref.read(input).prompts.whole !== '') return;
      ref.notifier(input).updatePrompts({ whole });
      forget = forgetIt;
      if (isInForeground()) forget();
    };
    const takeOver = async () => {
      const unsent = preferences.getText(unsentKey);
      if (unsent) offer(unsent, () => forgetText(unsent));
      for (const order of orders()) {
        const { whole, rawPrompt, before, keptAt }: OrderedPrompt = JSON.parse(order);
        await delay(Math.min(keptAt + longestOrder - Date.now(), longestOrder));
        const picture = await resultOf(() =>
          findOrdered(ref, before, (one) => one.type === 't2i' && one.rawPrompt === rawPrompt),
        );
        if (!picture.ok) return;
        if (picture.value) forgetOrder(order);
        else offer(whole, () => forgetOrder(order));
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
