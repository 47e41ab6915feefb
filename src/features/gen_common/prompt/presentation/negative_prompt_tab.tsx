/*
 * Connects the negative prompt field to whichever provider holds a screen's input. Two watches
 * select the prompt and the default flag, the field shows them, and edits go back through the same
 * provider's notifier, so the component keeps no copy of its own.
 */
import type { NotifierProvider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { NegativePromptTextFormField } from './negative_prompt_text_form_field';

interface Input {
  readonly negativePrompt: string;
  readonly isDefaultNegativePrompts: boolean;
}

interface InputNotifier {
  updateNegativePrompt(text: string): void;
  updateIsDefaultNegativePrompts(isDefault: boolean): void;
}

/** The negative prompt of a screen. Typing renders only this component. */
export function NegativePromptTab({
  input,
}: {
  readonly input: NotifierProvider<InputNotifier, Input>;
}) {
  // The callbacks look the notifier up when an edit happens, not while rendering.
  const ref = useProviderRef();
  const negativePrompt = useWatch(input, (value) => value.negativePrompt);
  const isDefault = useWatch(input, (value) => value.isDefaultNegativePrompts);
  return (
    <NegativePromptTextFormField
      text={negativePrompt}
      onChanged={(text) => ref.notifier(input).updateNegativePrompt(text)}
      isDefaultNegativePrompts={isDefault}
      onDefaultChanged={(next) => ref.notifier(input).updateIsDefaultNegativePrompts(next)}
    />
  );
}
