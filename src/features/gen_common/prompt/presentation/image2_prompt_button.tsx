import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { useEffect, useRef } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import { selectImage } from '@/shared/presentation/pictures/select_image';
import { showLoading } from '@/shared/presentation/toasts/show_loading';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { asPendingPick } from '../../upload/state/pending_picks';
import { getPrompt } from '../data/get_prompt';
import type { EditedText } from '../domain/edited_text';
import { joinPrompts } from '../domain/join_prompts';
import styles from './image2_prompt_button.module.css';

/** Adds the description of a picture from the device to the prompt. */
export function Image2PromptButton(edited: EditedText) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The user may keep typing, or close the field, while the picture is being described.
  const latest = useRef<EditedText>(undefined);
  useEffect(() => {
    latest.current = edited;
    return () => {
      latest.current = undefined;
    };
  });

  const addDescription = async (picture: File) => {
    const url = await s3Converter(context, ref, picture);
    if (!context.mounted) return;
    const prompt = await getPrompt(ref, url);
    if (!prompt.ok) throw prompt.error;
    latest.current?.onChanged(joinPrompts(latest.current.text, prompt.value));
  };
  const describePicture = async () => {
    const loading = showLoading(context, l10n.loading);
    hapticImpact('light');
    try {
      const picture = await selectImage();
      if (picture === undefined || !context.mounted) return;
      await asPendingPick(ref, context, () => addDescription(picture));
    } finally {
      loading.close();
    }
  };
  return (
    <AppOutlinedButton
      height={s(32)}
      padding="0 8px"
      borderColor="var(--border-neutral)"
      onPressed={describePicture}
      child={
        <span className={styles.label}>
          <ImageIcon size={s(20)} weight="bold" />
          {l10n.image2Prompt}
        </span>
      }
    />
  );
}
