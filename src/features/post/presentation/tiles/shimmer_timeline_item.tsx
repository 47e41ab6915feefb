import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { s } from '@/shared/themes/scale';
import styles from './shimmer_timeline_item.module.css';

const aspectRatios = [3 / 4, 1, 2 / 3, 4 / 3, 3 / 4];
const placeholders = Array.from({ length: 20 }, (_, index) => index);

/** Placeholder of a `TimelineItem`. Its shape depends on the index, so that a grid looks mixed. */
function ShimmerTimelineItem({ index }: { readonly index: number }) {
  return (
    <div className={styles.item}>
      <div style={{ aspectRatio: aspectRatios[index % aspectRatios.length] }}>
        <AppShimmer shape="rect" width="100%" height="100%" />
      </div>
      <div className={styles.author}>
        <AppShimmer shape="circle" width={s(22)} height={s(22)} />
        <AppShimmer shape="rect" width="50%" height={s(10)} />
      </div>
    </div>
  );
}

/** Two columns of placeholders, shown until the first page of a masonry is loaded. */
export function ShimmerTimeline() {
  return (
    <div className={styles.columns} aria-busy="true">
      {[0, 1].map((column) => (
        <div key={column} className={styles.column}>
          {placeholders
            .filter((index) => index % 2 === column)
            .map((index) => (
              <ShimmerTimelineItem key={index} index={index} />
            ))}
        </div>
      ))}
    </div>
  );
}
