import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { TilePicture } from '@/shared/presentation/lists/tile_picture';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { avatarUrlOf, type Post, previewUrlOf } from '../../domain/post';
import { shouldShowPromptAtGallery } from '../../domain/prompt_visibility';
import { FavoriteButton } from '../favorite_button';
import { showPostMenuBottomSheet } from '../menu/post_menu';
import { SensitiveCover, Veil } from './sensitive_layers';
import { TilePress } from './tile_press';
import styles from './timeline_item.module.css';
import { type PostTileProps, usePostTile } from './use_post_tile';

export interface TimelineItemProps extends PostTileProps {
  /** Opens another menu in place of the post's own. */
  readonly onMenu?: ((post: Post) => void) | undefined;
}

/** The tile of a post in a masonry: as high as its picture, with its prompt, author and likes. */
export function TimelineItem({ onMenu, ...props }: TimelineItemProps) {
  const { post } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const names = useControlNames();
  const tile = usePostTile(props);
  const showsPrompt = post.sensitiveCode === 'normal' && shouldShowPromptAtGallery(post);
  const openAuthor = () =>
    context.router.push(UserRouteRoute({ username: post.userName, fromLink: false }));
  return (
    <div ref={tile.ref}>
      <TilePress label={tile.label} onTap={tile.open}>
        <div className={styles.picture} data-hero={tile.heroTag}>
          <TilePicture>
            <FitNetworkImage url={previewUrlOf(post)} size="100%" />
          </TilePicture>
          <SensitiveCover post={post} />
          <Veil {...tile} />
        </div>
        <button
          type="button"
          className={styles.menu}
          aria-label={names.actions}
          onClick={() => (onMenu ? onMenu(post) : showPostMenuBottomSheet(context, ref, post))}
        >
          <DotsThreeIcon weight="bold" />
        </button>
        {showsPrompt && <p className={styles.prompt}>{post.prompt}</p>}
      </TilePress>
      <div className={styles.footer}>
        <button type="button" className={styles.author} onClick={openAuthor}>
          <AppRoundImage url={avatarUrlOf(post)} size={s(22)} />
          <span className={styles.name}>{post.name || post.userName}</span>
        </button>
        <FavoriteButton post={post} iconSize={s(20)} />
      </div>
    </div>
  );
}
