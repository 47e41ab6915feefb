import type { ReactNode } from 'react';
import styles from './tile_press.module.css';

interface Props {
  readonly label: string;
  readonly onTap: () => void;
  readonly children: ReactNode;
}

/** Makes a picture a button, without nesting the buttons that lie on it. */
export function TilePress({ label, onTap, children }: Props) {
  return (
    <div className={styles.place}>
      <button type="button" className={styles.press} aria-label={label} onClick={onTap} />
      <div className={styles.content}>{children}</div>
    </div>
  );
}
