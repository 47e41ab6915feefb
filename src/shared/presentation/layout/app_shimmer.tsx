import type { Length } from '@/shared/themes/scale';
import styles from './app_shimmer.module.css';

interface Props {
  readonly shape: 'rect' | 'circle';
  readonly height: Length;
  readonly width: Length;
}

/** A placeholder for content that is still loading. */
export function AppShimmer({ shape, height, width }: Props) {
  return <span className={styles[shape]} style={{ height, width }} aria-hidden="true" />;
}
