/*
 * Shows a reply's picture as a button that opens the picture's post by its id.
 */
import { openPostById } from '@/features/post/presentation/actions/open_post_by_id';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { ReplyPicture } from '../../domain/comment';
import styles from './reply_picture_button.module.css';

/** The picture of a reply. A tap opens its post. */
export function ReplyPictureButton({ picture }: { readonly picture: ReplyPicture }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // The same string goes to the button's data-hero attribute and to openPostById, so both uses
  // have to change together. Picture "12" gives "postReply-12".
  const heroTag = `postReply-${picture.pictureId}`;
  const { isBusy, run } = useBusyAction(() =>
    openPostById(context, ref, picture.pictureId, heroTag),
  );
  // While the action runs, aria-disabled marks the button as unavailable but, unlike disabled,
  // lets it keep the focus.
  return (
    <button
      type="button"
      className={styles.picture}
      data-hero={heroTag}
      aria-label={l10n.illustration}
      aria-disabled={isBusy}
      onClick={run}
    >
      <FitNetworkImage url={picture.url} size={s(140)} />
    </button>
  );
}
