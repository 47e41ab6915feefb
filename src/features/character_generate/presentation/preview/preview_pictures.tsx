/*
 * Shows the pictures of a design and lets the user enlarge, download or remake them. One piece of
 * state, the shown kind, decides which picture is large, which thumbnail is marked and what the
 * enlarge and download buttons act on. The pictures themselves come in as props, so one that
 * arrives later replaces its progress indicator without any change to that state.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { useState } from 'react';
import { GenerateRetryButton } from '@/features/gen_common/presentation/generate_retry_button';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CircularDownloadButton } from '@/shared/presentation/buttons/circular_download_button';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { downloadImageWidget } from '@/shared/presentation/pictures/save_image';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { DesignPicture } from '../design_picture';
import styles from './preview_pictures.module.css';

interface Props {
  /**
   * While this is undefined, a progress indicator takes its place and its thumbnail can't be
   * pressed.
   */
  readonly fullBody: Blob | string | undefined;
  /** Absent while it is being generated. */
  readonly chibi: Blob | string | undefined;
  readonly onRemake: () => void;
}

/**
 * Gives the order of the thumbnails and the type of the shown kind. The names must match the
 * picture props, as they are used to index them.
 */
const kinds = ['fullBody', 'chibi'] as const;

/** The two pictures of a design: one large, and thumbnails of both to switch between them. */
export function PreviewPictures({ onRemake, ...pictures }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();
  // Holds the kind and not the picture, so a new picture of the same kind appears at once.
  const [shownKind, setShownKind] = useState<(typeof kinds)[number]>('fullBody');
  // Undefined while that picture is missing. Enlarging and downloading check for this and then do
  // nothing, as their buttons aren't disabled.
  const shown = pictures[shownKind];
  const labels = { fullBody: l10n.fullBody, chibi: l10n.distortion };
  return (
    <>
      <button
        type="button"
        className={styles.large}
        aria-label={names.enlarge}
        onClick={() => shown && void showImageDialog(context, '', shown)}
      >
        <Picture image={shown} alt={labels[shownKind]} />
      </button>
      <div className={styles.row}>
        <div className={styles.action}>
          <GenerateRetryButton diameter={s(48)} label={l10n.remake} onPressed={onRemake} />
          <ScaleDown>{l10n.remake}</ScaleDown>
        </div>
        <div className={styles.action}>
          <CircularDownloadButton
            onPressed={() => shown && downloadImageWidget(context, ref, shown)}
          />
          <ScaleDown>{l10n.download}</ScaleDown>
        </div>
      </div>
      <div className={styles.row}>
        {kinds.map((kind) => (
          <button
            key={kind}
            type="button"
            className={styles.thumbnail}
            aria-pressed={kind === shownKind}
            disabled={pictures[kind] === undefined}
            onClick={() => setShownKind(kind)}
          >
            <span className={styles.tile}>
              <Picture image={pictures[kind]} alt="" />
              {kind === shownKind && <CheckCircleIcon className={styles.check} weight="fill" />}
            </span>
            <ScaleDown>{labels[kind]}</ScaleDown>
          </button>
        ))}
      </div>
    </>
  );
}

/**
 * Only undefined counts as still being generated. The thumbnails pass an empty alt because the
 * label below each already names its button.
 */
function Picture({ image, alt }: { readonly image: Props['chibi']; readonly alt: string }) {
  if (image === undefined) return <AppCircularProgressIndicator radius={24} strokeWidth={8} />;
  return <DesignPicture image={image} alt={alt} />;
}
