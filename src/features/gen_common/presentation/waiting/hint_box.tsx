/*
 * Lays out a static card: an icon and the title share the heading, and the body follows as a
 * paragraph. It keeps no state, and only the title goes through ScaleDown.
 */
import { LightbulbIcon } from '@phosphor-icons/react/dist/csr/Lightbulb';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import styles from './hint_box.module.css';

/** Something to read while there is nothing to do. */
interface Props {
  readonly title: string;
  readonly body: string;
}

export function HintBox({ title, body }: Props) {
  return (
    <section className={styles.card}>
      <h2 className={styles.head}>
        <span className={styles.badge}>
          <LightbulbIcon weight="fill" />
        </span>
        <ScaleDown>{title}</ScaleDown>
      </h2>
      <p className={styles.body}>{body}</p>
    </section>
  );
}
