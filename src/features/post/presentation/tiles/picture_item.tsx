/*
 * Draws the square tiles of a grid, in one form that opens the post and one that leaves the tap to
 * its parent. PictureItem takes its behaviour from usePostTile and its menu entries from
 * usePostMenuActions, then wraps the same picture either in a press-and-hold menu or in a plain
 * button. SimplePictureItem draws the picture with the cover for removed posts and a check mark,
 * but no veil.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { PushPinIcon } from '@phosphor-icons/react/dist/csr/PushPin';
import { AppCupertinoContextMenu } from '@/shared/presentation/context_menu/app_cupertino_context_menu';
import { RankIcon } from '@/shared/presentation/layout/rank_icon';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { type Post, previewUrlOf } from '../../domain/post';
import { usePostMenuActions } from '../menu/post_menu';
import styles from './picture_item.module.css';
import { SensitiveCover, Veil } from './sensitive_layers';
import { TilePress } from './tile_press';
import { type PostTileProps, usePostTile } from './use_post_tile';

/** The square tile of a post in a grid. */
export function PictureItem(props: PostTileProps) {
  const { post, place } = props;
  const tile = usePostTile(props);
  // The pin says something about a profile, so it stays hidden in other places even when the post
  // is pinned.
  const showsPin = post.isPinned && (place === 'myPage' || place === 'userPage');
  // Called even where no menu is shown, since a hook must not depend on a condition. A veiled post
  // passes true, which can change the entries offered.
  const actions = usePostMenuActions(post, tile.filterState === 'hide');
  // Built once and used by both wrappers. The cover and the veil come after the image, the pin and
  // the rank, so that they can lie over them.
  const picture = (
    <div className={styles.square} data-hero={tile.heroTag}>
      <FitNetworkImage url={previewUrlOf(post)} size="100%" />
      {showsPin && <PushPinIcon weight="fill" className={styles.pin} />}
      {post.rank !== undefined && (
        <span className={styles.rank}>
          <RankIcon rank={post.rank} />
        </span>
      )}
      <SensitiveCover post={post} />
      <Veil {...tile} />
    </div>
  );
  // On the staff's list a long press lifts the ban instead.
  const hasMenu = place !== 'nsfwScreen';
  // The ref sits on the outer element, so it stays in place whichever wrapper is used.
  return (
    <div ref={tile.ref}>
      {hasMenu ? (
        <AppCupertinoContextMenu label={tile.label} onTap={tile.open} actions={actions}>
          {(isOpen) => (isOpen ? <div className={styles.lifted}>{picture}</div> : picture)}
        </AppCupertinoContextMenu>
      ) : (
        <TilePress label={tile.label} onTap={tile.open}>
          {picture}
        </TilePress>
      )}
    </div>
  );
}

/** Without behaviour of its own, for pickers, which handle the tap. */
export function SimplePictureItem(props: { readonly post: Post; readonly isSelected: boolean }) {
  // The parent owns the selection; this tile merely shows it.
  const { post, isSelected } = props;
  return (
    <span className={styles.simple}>
      <FitNetworkImage url={previewUrlOf(post)} size="100%" />
      {isSelected && (
        <span className={styles.selection}>
          <CheckCircleIcon weight="fill" className={styles.check} />
        </span>
      )}
      <SensitiveCover post={post} />
    </span>
  );
}
