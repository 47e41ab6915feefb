import styles from './rank_icon.module.css';

/** A rank: gold for the first, grey for all others. */
export function RankIcon({ rank }: { readonly rank: number }) {
  return <span className={rank === 1 ? styles.first : styles.badge}>{rank}</span>;
}
