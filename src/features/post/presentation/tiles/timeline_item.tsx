/*
 * Draws a post's tile for a masonry and tells the masonry how high it will be. TimelineItem takes
 * its tap, veil and label from usePostTile and adds a menu, the author and a like button.
 * timelineItemShape works out the height beside the picture from numbers alone, without measuring
 * the page. The two must agree: both ask showsPrompt, and the constants follow the style sheet.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import type { TileShape } from '@/shared/presentation/lists/masonry';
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
  /** Opens another menu instead of the post's own. */
  readonly onMenu?: ((post: Post, isVeiled: boolean) => void) | undefined;
}

/** A post's tile in a masonry: as high as its picture, with its prompt, author and likes. */
export function TimelineItem({ onMenu, ...props }: TimelineItemProps) {
  const { post } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const names = useControlNames();
  const tile = usePostTile(props);
  const showMenu = () => {
    // Worked out on the tap from the tile's current state, so a post that was uncovered meanwhile
    // gets the menu of an uncovered post.
    const isVeiled = tile.filterState === 'hide';
    if (onMenu) onMenu(post, isVeiled);
    else showPostMenuBottomSheet(context, ref, post, isVeiled);
  };
  const openAuthor = () => context.push(UserRouteRoute({ username: post.userName }));
  return (
    <div ref={tile.ref}>
      <TilePress label={tile.label} onTap={tile.open}>
        <div className={styles.picture} data-hero={tile.heroTag}>
          <FitNetworkImage url={previewUrlOf(post)} size="100%" />
          <SensitiveCover post={post} />
          <Veil {...tile} />
        </div>
        <button type="button" className={styles.menu} aria-label={names.actions} onClick={showMenu}>
          <DotsThreeIcon weight="bold" />
        </button>
        {showsPrompt(post) && <p className={styles.prompt}>{post.prompt}</p>}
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

/**
 * Shared by the tile and its shape. If one of them used another test, the reserved height would no
 * longer fit what is drawn.
 */
function showsPrompt(post: Post): boolean {
  return post.sensitiveCode === 'normal' && shouldShowPromptAtGallery(post);
}

// These repeat lengths of the style sheet. The prompt's scale with --s.
const footerHeight = 40;
/**
 * Both prompt values are for a scale of 1 and are multiplied below; footerHeight is added as it
 * is.
 */
const promptLineHeight = 17;
/**
 * An average for estimating, as real letters differ in width.
 */
const promptLetterWidth = 6.5;

/**
 * Names the pictures a tile shows and the height it needs besides its main picture.
 */
export const timelineItemShape: TileShape<Post> = {
  picturesOf: (post) => [previewUrlOf(post), avatarUrlOf(post)],
  heightBesidePicture(post, { width, scale }) {
    if (!showsPrompt(post)) return footerHeight;
    // The prompt counts as two lines at most. With width 180 and scale 1, 20 letters take 130 and
    // fit one line, giving 40 + 17 = 57; 30 letters take 195, giving 40 + 34 = 74. At scale 1.5
    // the 20 letters also take 195, giving 40 + 51 = 91.
    const lines = post.prompt.length * promptLetterWidth * scale > width ? 2 : 1;
    return footerHeight + lines * promptLineHeight * scale;
  },
};
