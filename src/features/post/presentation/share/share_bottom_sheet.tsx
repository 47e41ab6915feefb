/*
 * Opens a sheet with three ways to pass on a picture: share it, copy its link or save it. The
 * opener logs the view, shows the sheet and waits for it to close; the widget inside does the work
 * with its own context and ref. Nothing is returned about which button was used.
 */
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { copyText } from '@/shared/presentation/copy_text';
import { onShare } from '@/shared/presentation/pictures/on_share';
import { saveImage } from '@/shared/presentation/pictures/save_image';
import { BottomSheetButton } from '@/shared/presentation/sheets/bottom_sheet_button';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { postLink } from '@/shared/utils/post_link';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import styles from './share_bottom_sheet.module.css';

/**
 * The two facts the buttons need, so a caller doesn't have to hold a full Post. The link is built
 * from pictureId, while sharing and saving use imageUrl.
 */
interface NewPost {
  readonly imageUrl: string;
  readonly pictureId: string;
}

/** Offers to share a post that was just published. Resolves when the sheet is closed. */
export async function showShareBottomSheet(
  context: BuildContext,
  ref: Ref,
  post: NewPost,
): Promise<void> {
  // Logged before the sheet opens, so the event counts a view even if no button is pressed.
  ref.read(amplitudeServiceProvider).logEvent('viewShareBottomSheet');
  const label = context.l10n.shareYourIllustration;
  // Waiting for closed lets the caller carry on after the person is done, for example to leave the
  // page.
  await showAppBottomSheet(context, () => <ShareBottomSheetWidget {...post} />, { label }).closed;
}

/**
 * Its props are spread from the post, so the names must match those of NewPost.
 */
function ShareBottomSheetWidget({ imageUrl, pictureId }: NewPost) {
  const l10n = useL10n();
  const ref = useProviderRef();
  // The context of the sheet, not the one that opened it, so the actions below run against what is
  // on screen.
  const sheet = useBuildContext();
  return (
    <>
      <SheetHead title={l10n.shareYourIllustration} />
      <div className={styles.buttons}>
        <BottomSheetButton
          icon={<ExportIcon />}
          label={l10n.shareInBottomSheet}
          onPressed={() => onShare(sheet, ref, { imageUrl, postId: pictureId })}
        />
        <BottomSheetButton
          icon={<LinkIcon />}
          label={l10n.linkInBottomSheet}
          onPressed={() => copyText(sheet, ref, postLink(ref, pictureId))}
        />
        <BottomSheetButton
          icon={<DownloadSimpleIcon />}
          label={l10n.saveInBottomSheet}
          onPressed={() => saveImage(sheet, ref, imageUrl)}
        />
      </div>
    </>
  );
}
