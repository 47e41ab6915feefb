/*
 * Checks the prompt of the finished picture and then opens the post settings for it. The check
 * runs first on each press, and the route is pushed only if it yields a prompt. The same button is
 * also the target of the posting tutorial, which finds it through a shared ref.
 */
import { useRef } from 'react';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { getPromptFromPicture } from '@/features/gen_common/prompt/domain/get_prompt_from_picture';
import { processAndTranslatePrompt } from '@/features/gen_common/prompt/presentation/process_and_translate_prompt';
import { rangeOfPromptStatus } from '@/features/post/domain/prompt_publication_range';
import { useBuildContext } from '@/router';
import { PostSettingsRoute } from '@/router/routes';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { useProviderRef } from '@/state/react';
import styles from './next_button.module.css';
import { usePostSettingsTutorial } from './use_post_settings_tutorial';

/** Continues to posting the picture, unless its prompt contains a word that must not be posted. */
export function NextButton({ picture }: { readonly picture: GeneratedImage }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // Sits on the wrapping `div`, which gives the tutorial an element to point at.
  const button = useRef<HTMLDivElement>(null);
  usePostSettingsTutorial(button, picture);

  const goOn = async () => {
    const check = processAndTranslatePrompt(context, ref, getPromptFromPicture(picture), {
      modelId: picture.aiModelId,
      checkNsfw: true,
      allowProceed: false,
      sensitiveDialogText: l10n.sensitiveTextBeforePost,
    });
    const prompt = await context.check(check);
    // An undefined result ends the press here. Otherwise the checked prompt itself isn't used
    // further: the route gets the unchanged picture.
    if (prompt === undefined) return;
    const last = GeneratePrefsDataSource.lastPromptPublicationRange(ref);
    // Without a remembered range the route gets undefined rather than a range made up here.
    const initialPublicationRange = last === undefined ? undefined : rangeOfPromptStatus(last);
    void context.push(PostSettingsRoute({ dto: picture, initialPublicationRange }));
  };
  return (
    <div ref={button} className={styles.next}>
      <AsyncTextButton child={l10n.next} onPressed={goOn} holds />
    </div>
  );
}
