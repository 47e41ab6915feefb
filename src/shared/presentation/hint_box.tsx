import { LightbulbIcon } from '@phosphor-icons/react/dist/csr/Lightbulb';
import styles from './hint_box.module.css';
import { ScaleDown } from './layout/scale_down';

/** Something to read while the user waits. */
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
