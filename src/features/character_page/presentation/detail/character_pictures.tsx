/*
 * Shows one picture of a character large, with thumbnails below that select which one. The
 * selected kind is the only state here: a thumbnail sets it, and the large picture, the pressed
 * state and the check mark follow from it. An empty URL stands for a missing picture throughout.
 * The large picture opens in a dialog when pressed, and can be downloaded while today's design
 * count is below the limit.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { useState } from 'react';
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { CharacterIcon } from '@/features/character/presentation/character_icon';
import {
  avatarChangeLimit,
  designCountProvider,
  designsToday,
} from '@/features/character_generate/state/avatar_change_times';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { saveImage } from '@/shared/presentation/pictures/save_image';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './character_detail_page.module.css';

/** The keys of the captions. */
const kinds = ['fullBody', 'closeUp', 'distortion'] as const;

/** One large picture of a character, and thumbnails to switch to another. */
export function CharacterPictures({ detail }: { readonly detail: CharacterDetail }) {
  const l10n = useL10n();
  // Keeps the kind instead of the URL, so after a redesign the same kind shows the new picture.
  const [shown, setShown] = useState<(typeof kinds)[number]>('fullBody');
  // A close-up may be absent; turning that into an empty string lets the code below test all three
  // kinds in the same way.
  const urls = {
    fullBody: detail.fullBodyS3,
    closeUp: detail.closeUpS3 ?? '',
    distortion: detail.chibiS3,
  };
  // Without a close-up, its thumbnail is left out, so two remain. The other two stay even when
  // their URL is empty: selecting such a kind marks it as pressed, but shows neither a check mark
  // nor a large picture.
  return (
    <>
      {urls[shown] !== '' && <LargePicture url={urls[shown]} />}
      <div className={styles.thumbnails}>
        {kinds
          .filter((kind) => kind !== 'closeUp' || urls.closeUp !== '')
          .map((kind) => (
            <button
              key={kind}
              type="button"
              className={styles.thumbnail}
              aria-pressed={kind === shown}
              onClick={() => setShown(kind)}
            >
              <span className={styles.square}>
                <CharacterIcon url={urls[kind]} />
                {kind === shown && urls[kind] !== '' && (
                  <CheckCircleIcon weight="fill" className={styles.check} />
                )}
              </span>
              {l10n[kind]}
            </button>
          ))}
      </div>
    </>
  );
}

function LargePicture({ url }: { readonly url: string }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();
  // The comparison is strict, so the download button disappears as soon as the count reaches the
  // limit.
  const mayDownload = useWatch(designCountProvider, designsToday) < avatarChangeLimit;
  // The download button lies beside the picture's button, not inside it, because HTML doesn't
  // allow a button within another. This also keeps a press on it from opening the dialog.
  return (
    <div className={styles.large}>
      <button
        type="button"
        className={styles.picture}
        aria-label={names.enlarge}
        onClick={() => void showImageDialog(context, url)}
      >
        <ContainNetworkImage url={url} size={s(240)} />
      </button>
      {mayDownload && (
        <span className={styles.download}>
          <AppOutlinedButton
            text={l10n.download}
            icon={<DownloadSimpleIcon weight="bold" style={{ fontSize: s(16) }} />}
            isIconLeading
            width={s(122)}
            height={s(34)}
            padding={`0 ${s(8)}`}
            fontSize={s(12)}
            foregroundColor="var(--on-accent)"
            borderColor="var(--on-accent)"
            backgroundColor="#757575cc"
            onPressed={() => saveImage(context, ref, url)}
          />
        </span>
      )}
    </div>
  );
}
