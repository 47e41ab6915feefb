/*
 * Lays out one owned item: its picture with the quantity over or beside it, then its title and
 * explanation.
 */
import type { ReactNode } from 'react';
import styles from './item_card.module.css';

/**
 * `count` is text, so the caller formats the number; the card only puts × before it.
 */
interface Props {
  readonly title: string;
  readonly explanation: string;
  readonly image: ReactNode;
  readonly count: string;
}

/** Something that the user owns, with its quantity. */
export function ItemCard({ title, explanation, image, count }: Props) {
  return (
    <li className={styles.card}>
      <div className={styles.item}>
        {image}
        <span className={styles.count}>×{count}</span>
      </div>
      <div className={styles.words}>
        <h2 className={styles.title}>{title}</h2>
        <p className={styles.explanation}>{explanation}</p>
      </div>
    </li>
  );
}
