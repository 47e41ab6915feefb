import type { ReactNode } from 'react';
import styles from './avatar_create_tutorial_bubble.module.css';

/** The speech bubble of the character-design tutorials. It points to the upper right. */
export function AvatarCreateTutorialBubble({ children }: { readonly children: ReactNode }) {
  return <div className={styles.bubble}>{children}</div>;
}
