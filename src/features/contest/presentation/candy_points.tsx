import { assets } from '@/gen/assets';
import styles from './candy_points.module.css';

/** The points that an entry has collected. */
export function CandyPoints({ points }: { readonly points: number }) {
  return (
    <span className={styles.points}>
      <img src={assets.contest.halloween2024.voteItem.onePoint} alt="" draggable={false} />
      {points}pt
    </span>
  );
}
