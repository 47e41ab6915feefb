/*
 * Takes a feedback text and stores it under the user's name. The raw text lives in local state,
 * the trimmed one decides whether the button works and is what gets sent.
 */
import { useState } from 'react';
import { loadedProfile } from '@/features/profile/state/my_profile';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { useProviderRef } from '@/state/react';
import { storeFeedback } from '../data/store_feedback';
import { SettingsPage } from './settings_page';

const longestFeedback = 2000;

export function FeedbackScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [text, setText] = useState('');
  // Text made only of spaces trims to '', which leaves the button without a handler. Trimming can
  // only shorten, so the field's limit of 2000 also holds for what is sent.
  const feedback = text.trim();
  const submit = async () => {
    // The profile is awaited first because storeFeedback needs the username.
    const { username } = await loadedProfile(ref);
    await appAsyncAction(context, ref, storeFeedback(ref, username, feedback), {
      successMessage: l10n.feedbackSubmitted,
      // Closing only on success keeps the typed text on screen after a failure.
      onSuccess: () => context.close(),
    });
  };
  return (
    <SettingsPage title={l10n.feedback}>
      <AppTextFormField
        value={text}
        onChanged={setText}
        hintText={l10n.pleaseEnter}
        label={l10n.feedback}
        minLines={6}
        maxLines={6}
        maxLength={longestFeedback}
      />
      <AppElevatedButton
        text={l10n.submit}
        width="100%"
        onPressed={feedback ? submit : undefined}
      />
    </SettingsPage>
  );
}
