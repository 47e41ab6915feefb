/*
 * Shows the finished picture in a frame, with the report menu and the download button beside it.
 * Two addresses of the same picture are in use: the compressed one for display on the page, and
 * the preview one for the enlarged view and the download.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { SafeNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import { DownloadButton } from './download_button';
import { ReportMenuButton } from './report_menu_button';
import styles from './result_picture.module.css';

export function ResultPicture({ picture }: { readonly picture: GeneratedImage }) {
  const names = useControlNames();
  const context = useBuildContext();
  const { compressedImageUrl, previewImageUrl, width, height } = picture;
  // Without an address the whole frame is left out, including the menu and the download. The empty
  // `div` still takes the picture's place among the children of the page.
  if (compressedImageUrl === '') return <div />;
  return (
    <div className={styles.frame}>
      <button
        type="button"
        className={styles.picture}
        // Reserves the space if the size is known, so that nothing below moves when the picture
        // loads.
        style={width && height ? { aspectRatio: `${width} / ${height}` } : undefined}
        aria-label={names.enlarge}
        onClick={() => void showImageDialog(context, previewImageUrl)}
      >
        <SafeNetworkImage url={compressedImageUrl} size={s(358)} />
      </button>
      <ReportMenuButton pictureId={picture.pictureId} />
      <DownloadButton url={previewImageUrl} />
    </div>
  );
}
