import { type CSSProperties, type ReactNode, type SyntheticEvent, useRef, useState } from 'react';
import { type Post, previewUrlOf } from '@/features/post/domain/post';
import { useBuildContext } from '@/router';
import { judgeUrl } from '@/shared/data/fetch_picture';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { useTaps } from '@/shared/presentation/sheets/use_taps';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import styles from './post_picture.module.css';

interface Props {
  readonly post: Post;
  readonly heroTag: string;
  readonly onToggleLike: () => void;
  /** Shown over the bottom left corner. */
  readonly children: ReactNode;
}

/**
 * The picture at the page's width, but no higher than a wide window. A tap enlarges it; a double
 * tap toggles the like.
 */
export function PostPicture({ post, heroTag, onToggleLike, children }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const button = useRef<HTMLButtonElement>(null);
  const previewUrl = previewUrlOf(post);
  const fullUrl = post.s3.at(-1);
  const [aspectRatio, setAspectRatio] = useState(() => cachedAspectRatio(previewUrl));

  const { run: enlarge } = useBusyAction(async () => {
    if (fullUrl === undefined) return;
    // Without a connection, the browser may still have the picture in its cache.
    const url = await judgeUrl(previewUrl).catch(() => previewUrl);
    const isStillShown = button.current?.closest('[inert]') === null;
    if (isStillShown) void showImageDialog(context, url);
  });
  const onClick = useTaps(enlarge, onToggleLike);
  const onLoad = ({ target }: SyntheticEvent) =>
    setAspectRatio(aspectRatioOf(target as HTMLImageElement));

  return (
    <div className={styles.place} style={{ '--ratio': aspectRatio ?? 1 } as CSSProperties}>
      <button
        ref={button}
        type="button"
        className={styles.picture}
        style={{ backgroundImage: previewUrl && `url("${CSS.escape(previewUrl)}")` }}
        data-hero={heroTag}
        aria-label={l10n.illustration}
        onClick={onClick}
        onLoad={onLoad}
      >
        {fullUrl === undefined ? (
          <AppCircularProgressIndicator />
        ) : (
          <FitNetworkImage url={fullUrl} size="100%" />
        )}
      </button>
      <div className={styles.corner}>{children}</div>
    </div>
  );
}

/** A picture from a tile is already decoded, so the first frame can use its aspect ratio. */
function cachedAspectRatio(url: string): number | undefined {
  return aspectRatioOf(Object.assign(new Image(), { src: url }));
}

function aspectRatioOf({ naturalWidth, naturalHeight }: HTMLImageElement): number | undefined {
  return naturalHeight > 0 ? naturalWidth / naturalHeight : undefined;
}
