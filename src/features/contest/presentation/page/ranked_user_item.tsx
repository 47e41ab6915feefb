/*
 * Draws one person of the ranking as a row that is a single button and opens the page of that
 * person, found by `username`.
 */
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { RankIcon } from '@/shared/presentation/layout/rank_icon';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import type { ContestRankedUser } from '../../domain/contest_ranking';
import styles from './ranked_user_item.module.css';

export function RankedUserItem({ user }: { readonly user: ContestRankedUser }) {
  const context = useBuildContext();
  // The rank comes with the user as `order`, so the row doesn't depend on its position in the
  // list.
  const { username, name, iconS3, voteCount, order } = user;
  // The avatar uses the second URL in `iconS3`; without one, an empty string keeps `url` a string.
  // The candy picture has an empty `alt`, so screen readers pass over it and read the number.
  return (
    <button
      type="button"
      className={styles.row}
      onClick={() => void context.router.push(UserRouteRoute({ username }))}
    >
      <RankIcon rank={order} />
      <span className={styles.avatar}>
        <FitNetworkImage url={iconS3[1] ?? ''} size={s(40)} />
      </span>
      <span className={styles.names}>
        <span className={styles.name}>{name}</span>
        <span className={styles.username}>{username}</span>
      </span>
      <span className={styles.points}>
        <img src={assets.contest.halloween2024.voteItem.white} alt="" draggable={false} />
        {voteCount}
      </span>
    </button>
  );
}
