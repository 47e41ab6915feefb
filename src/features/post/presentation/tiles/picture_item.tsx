import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { PushPinIcon } from '@phosphor-icons/react/dist/csr/PushPin';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { type Post, previewUrlOf } from '../../domain/post';
import styles from './picture_item.module.css';
import { SensitiveCover, Veil } from './sensitive_layers';
import { TilePress } from './tile_press';
import { type PostTileProps, usePostTile } from './use_post_tile';

/** The square tile of a post in a grid. */
export function PictureItem(props: PostTileProps) {
  const { post, place } = props;
  const tile = usePostTile(props);
  const showsPin = post.isPinned && (place === 'myPage' || place === 'userPage');
  return (
    <div ref={tile.ref}>
      <TilePress label={tile.label} onTap={tile.open}>
        <div className={styles.square} data-hero={tile.heroTag}>
          <FitNetworkImage url={previewUrlOf(post)} size="100%" />
          {showsPin && <PushPinIcon weight="fill" className={styles.pin} />}
          <SensitiveCover post={post} />
          <Veil {...tile} />
        </div>
      </TilePress>
    </div>
  );
}

/** For pickers, which handle the tap themselves. */
export function SimplePictureItem(props: { readonly post: Post; readonly isSelected: boolean }) {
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
