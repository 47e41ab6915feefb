import type { ReactNode } from 'react';
import styles from './specimen.module.css';

interface Props {
  readonly name: string;
  readonly children: ReactNode;
}

/** One thing of the kit under its name. */
export function Specimen({ name, children }: Props) {
  return (
    <section className={styles.specimen}>
      <h2 className={styles.name}>{name}</h2>
      <div className={styles.things}>{children}</div>
    </section>
  );
}
