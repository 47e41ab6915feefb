/*
 * Draws shimmering blocks where a card will be: one for the thumbnail and three for the lines
 * beside it.
 */
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { s } from '@/shared/themes/scale';
import styles from './generate_history_card.module.css';

/** Shown while a card is loading. */
export function HistoryCardPlaceholder() {
  // Uses the card's own stylesheet, so a change to its `card` or `information` style also affects
  // this placeholder.
  return (
    <div className={styles.card}>
      <AppShimmer shape="rect" width={s(80)} height={s(116)} />
      <div className={styles.information}>
        <AppShimmer shape="rect" width={s(80)} height={s(20)} />
        <AppShimmer shape="rect" width="100%" height={s(12)} />
        <AppShimmer shape="rect" width="60%" height={s(12)} />
      </div>
    </div>
  );
}
