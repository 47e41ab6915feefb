/*
 * Draws the like button of a post. The like state, the count and the toggle come from `useLike`;
 * the component itself only keeps what it last showed, to tell a fresh like from one that was
 * there before and animate just the former.
 */
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { useState } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Length } from '@/shared/themes/scale';
import { formatNumber } from '@/shared/utils/numbers';
import type { Post } from '../domain/post';
import styles from './favorite_button.module.css';
import { useLike } from './use_like';

interface Props {
  readonly post: Post;
  readonly iconSize: Length;
  readonly isContest?: boolean;
}

/** The heart of a post and the number of its likes. */
export function FavoriteButton({ post, iconSize, isContest }: Props) {
  const l10n = useL10n();
  const { isFavorite, favoriteCount, toggle } = useLike(post, isContest);
  const { pictureId } = post;
  // No animation for a heart that is already liked when it first renders.
  const [shown, setShown] = useState({ pictureId, isFavorite, bursts: false });
  // Setting state during render makes React render again before it paints, so no frame lacks the
  // burst. The next pass finds both values equal, which ends the loop.
  if (shown.pictureId !== pictureId || shown.isFavorite !== isFavorite) {
    // Only the same post turning from not liked to liked bursts. An unlike doesn't, nor does a
    // switch to another post that is already liked.
    setShown({ pictureId, isFavorite, bursts: isFavorite && shown.pictureId === pictureId });
  }
  const count = formatNumber(favoriteCount);
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={`${l10n.likes} ${count}`}
      aria-pressed={isFavorite}
      onClick={() => {
        hapticImpact('light');
        void toggle();
      }}
    >
      <span
        className={shown.bursts ? styles.bursting : styles.heart}
        style={{ fontSize: iconSize }}
        onAnimationEnd={() => setShown({ ...shown, bursts: false })}
      >
        <HeartStraightIcon weight={isFavorite ? 'fill' : 'regular'} />
      </span>
      {count}
    </button>
  );
}
