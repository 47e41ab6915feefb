import { LightbulbIcon } from '@phosphor-icons/react/dist/csr/Lightbulb';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import type { Tips } from '../../domain/tips';
import styles from './hint_box.module.css';

/** Something to read while there is nothing to do. */
export function HintBox({ tips }: { readonly tips: Tips }) {
  return (
    <section className={styles.card}>
      <h2 className={styles.head}>
        <span className={styles.badge}>
          <LightbulbIcon weight="fill" />
        </span>
        <ScaleDown>{tips.title}</ScaleDown>
      </h2>
      <p className={styles.body}>{tips.body}</p>
    </section>
  );
}
