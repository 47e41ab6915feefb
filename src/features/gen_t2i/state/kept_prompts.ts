import { findOrdered, type PicturesBefore } from '@/features/gen_common/state/picture_order';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { type Result, resultOf, success } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';

/** A prompt that the device has stored in case the phone ends the client. */
export interface KeptPrompt {
  readonly whole: string;
  /** If it was being ordered: what the history would show of it, and what was there before. */
  readonly order?: { readonly rawPrompt: string; readonly before: PicturesBefore };
}

const unsentKey = 'unsentPrompt';
/** Stores a list, as one prompt can be ordered while another one is in doubt. */
const orderedKey = 'promptsInDoubt';

/** In milliseconds: how long the service may go on taking an order of a client that has ended. */
const longestOrder = 5000;

export function keptPrompts(ref: Ref): readonly KeptPrompt[] {
  const whole = ref.read(preferenceProvider).getText(unsentKey);
  const ordered = orderedPrompts(ref).map((text): KeptPrompt => JSON.parse(text));
  return whole ? [{ whole }, ...ordered] : ordered;
}

export function keepPrompt(ref: Ref, prompt: KeptPrompt): void {
  if (prompt.order === undefined) void savePersonalText(ref, unsentKey, prompt.whole);
  else {
    const ordered = [...orderedPrompts(ref), JSON.stringify(prompt)];
    void savePersonalText(ref, orderedKey, ordered);
  }
}

export function forgetPrompt(ref: Ref, prompt: KeptPrompt): void {
  const preferences = ref.read(preferenceProvider);
  if (prompt.order !== undefined) {
    const others = orderedPrompts(ref).filter((text) => text !== JSON.stringify(prompt));
    void savePersonalText(ref, orderedKey, others);
  } else if (preferences.getText(unsentKey) === prompt.whole) {
    // Otherwise another tab has kept its own since.
    void preferences.remove(unsentKey);
  }
}

/** Whether the service has taken its order. Fails if the history can't be read. */
export async function isOrderTaken(ref: Ref, { order }: KeptPrompt): Promise<Result<boolean>> {
  if (order === undefined) return success(false);
  await delay(longestOrder);
  return resultOf(async () => {
    const picture = await findOrdered(
      ref,
      order.before,
      ({ type, rawPrompt }) => type === 't2i' && rawPrompt === order.rawPrompt,
    );
    return picture !== undefined;
  });
}

function orderedPrompts(ref: Ref): readonly string[] {
  return ref.read(preferenceProvider).getTextList(orderedKey) ?? [];
}
