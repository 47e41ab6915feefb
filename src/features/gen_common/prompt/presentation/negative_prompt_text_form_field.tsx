/*
 * Renders a multi-line field for the negative prompt, with buttons to copy and reset it and a
 * checkbox for the default prompts. It holds no state: the text and the flag come in as props, and
 * each change leaves through its own callback. A reset takes a detour through a dialog and then
 * uses the same callback as typing.
 */
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { copyText } from '@/shared/presentation/copy_text';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { showGuide } from '@/shared/presentation/layout/app_headline';
import { useProviderRef } from '@/state/react';
import { ResetButton } from '../../ai_model/presentation/reset_button';
import { SectionTitle } from '../../presentation/section_title';
import { defaultNegativePrompt } from '../data/negative_prompt';
import type { EditedText } from '../domain/edited_text';
import styles from './negative_prompt_text_form_field.module.css';

interface Props extends EditedText {
  /** Whether the service adds its default negative prompts. */
  readonly isDefaultNegativePrompts: boolean;
  /**
   * Independent of the text: a reset replaces the text but leaves this flag as it was.
   */
  readonly onDefaultChanged: (isDefault: boolean) => void;
}

/** The field for what the picture must not show. */
export function NegativePromptTextFormField({
  text,
  onChanged,
  isDefaultNegativePrompts,
  onDefaultChanged,
}: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // Opening the dialog changes nothing yet. The typed text is lost only once the user confirms,
  // because only the confirm handler calls onChanged.
  const askToReset = () => {
    hapticImpact('light');
    // The builder's argument belongs to the dialog, so closing it there ends the dialog and not
    // the page that context stands for.
    showAppDialog(context, (dialog) => (
      <AppTwoChoiceDialog
        title={dialog.l10n.wantToReset}
        onConfirm={() => {
          hapticImpact('light');
          // The owner of the text sees an ordinary edit, so it needs no separate path for a reset.
          onChanged(defaultNegativePrompt);
          dialog.close();
        }}
      />
    ));
  };
  return (
    <section className={styles.section}>
      <SectionTitle
        title={l10n.notReflectElements}
        onHelp={() => showGuide(context, l10n.notReflectElements, l10n.negativeGuide)}
      />
      <AppTextFormField
        value={text}
        onChanged={onChanged}
        hintText={l10n.inputText3}
        label={l10n.notReflectElements}
        minLines={5}
        maxLines={15}
        suffixIcon={
          <div className={styles.buttons}>
            <AppTextCopyButton onPressed={() => copyText(context, ref, text)} />
            <ResetButton onPressed={askToReset} />
          </div>
        }
      />
      <div className={styles.default}>
        <AppCheckboxText
          text={l10n.applyDefaultSettings}
          value={isDefaultNegativePrompts}
          onChanged={onDefaultChanged}
          activeColor="var(--primary)"
        />
      </div>
    </section>
  );
}
