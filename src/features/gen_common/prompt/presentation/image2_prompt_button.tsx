/*
 * Lets the person pick a picture, passes it to s3Converter for a URL, requests a description of
 * that URL and hands it to onDescribed. A loading display spans the whole process, and the form is
 * given the pending work through keepDuring.
 */
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { valueOrThrow } from '@/shared/domain/result';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import { selectImage } from '@/shared/presentation/pictures/select_image';
import { showLoading } from '@/shared/presentation/toasts/show_loading';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { getPrompt } from '../data/get_prompt';
import styles from './image2_prompt_button.module.css';

interface Props {
  /** Receives the description even if another field has replaced this button meanwhile. */
  readonly onDescribed: (description: string) => void;
}

/** Describes a picture from the device. */
export function Image2PromptButton({ onDescribed }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();

  const addDescription = async (picture: File) => {
    const url = await s3Converter(context, ref, picture);
    // Leaving the screen during the conversion ends the work before a description is requested. No
    // such check follows the request, so a description that arrives later is still delivered.
    if (!context.mounted) return;
    // A failed result throws here, so onDescribed never receives an error or a partial text.
    onDescribed(valueOrThrow(await getPrompt(ref, url)));
  };
  const describePicture = async () => {
    // Opened before the picker, so it's already there while the person chooses.
    const loading = showLoading(context, l10n.loading);
    hapticImpact('light');
    try {
      const picture = await selectImage();
      // No picture, or a screen that has gone, ends the work quietly; the finally block still
      // runs.
      if (picture === undefined || !context.mounted) return;
      // Awaited, because returning earlier would close the loading display while keepDuring is
      // still pending.
      await context.form.keepDuring(addDescription(picture));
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
          <ImageIcon weight="bold" style={{ fontSize: s(20) }} />
          {l10n.image2Prompt}
        </span>
      }
    />
  );
}
