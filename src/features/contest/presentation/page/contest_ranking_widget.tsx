/*
 * Draws one entry of a ranking: its preview picture with the layers over it, and its points.
 * `usePostTile` supplies the label, the tap handler, the hero tag and the props of the veil.
 */
import { type Post, previewUrlOf } from '@/features/post/domain/post';
import { SensitiveCover, Veil } from '@/features/post/presentation/tiles/sensitive_layers';
import { TilePress } from '@/features/post/presentation/tiles/tile_press';
import { usePostTile } from '@/features/post/presentation/tiles/use_post_tile';
import { ContestPostRoute, type ContestPostRouteArgs } from '@/router/routes';
import type { TileShape } from '@/shared/presentation/lists/masonry';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { CandyPoints } from '../candy_points';
import styles from './contest_ranking_widget.module.css';

/** The tile of an entry, with its points. */
export function ContestRankingWidget({ post, ...at }: ContestPostRouteArgs & { post: Post }) {
  // `at` is what remains of the props without `post`: the contest, the place and the index. The
  // route is thus built from a position in a ranking, not from the post.
  const tile = usePostTile({ post, place: at.place }, ContestPostRoute(at));
  return (
    <div ref={tile.ref}>
      <TilePress label={tile.label} onTap={tile.open}>
        <div className={styles.picture} data-hero={tile.heroTag}>
          <FitNetworkImage url={previewUrlOf(post)} size="100%" />
          <SensitiveCover post={post} />
          <Veil {...tile} />
        </div>
        <div className={styles.points}>
          <CandyPoints points={post.contestPoint} />
        </div>
      </TilePress>
    </div>
  );
}

/**
 * Tells the masonry which picture a tile holds. It must give the same URL as the tile above, or
 * the layout would reckon with a picture that isn't shown.
 */
export const contestRankingShape: TileShape<Post> = { picturesOf: (post) => [previewUrlOf(post)] };
