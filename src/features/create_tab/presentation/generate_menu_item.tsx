/*
 * Renders a button with an icon and a label; the ref goes to the button element itself, so that a
 * tutorial can point at it.
 */
import type { ReactNode, Ref } from 'react';
import styles from './generate_menu_item.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onTap: () => void;
  readonly ref?: Ref<HTMLButtonElement>;
}

/** One of the ways to make a picture. */
export function GenerateMenuItem({ icon, label, onTap, ref }: Props) {
  return (
    <button ref={ref} type="button" className={styles.item} onClick={onTap}>
      <span className={styles.icon}>{icon}</span>
      <span className={styles.label}>{label}</span>
    </button>
  );
}
