/*
 * Puts settings on a card inside a scrolling page that is also set up for text fields.
 */
import type { ReactNode } from 'react';
import { FieldSurroundings } from '@/shared/presentation/fields/field_surroundings';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import styles from './settings_card.module.css';

interface Props {
  /**
   * Adds an empty block after the card, inside the scroll area, so the content can be scrolled
   * further up.
   */
  readonly hasRoomBelow?: boolean;
  readonly children: ReactNode;
}

/** One page of settings. */
export function SettingsCard({ hasRoomBelow = false, children }: Props) {
  return (
    <ScrollArea>
      <FieldSurroundings>
        <div className={styles.page}>
          <div className={styles.card}>{children}</div>
          {hasRoomBelow && <div className={styles.room} />}
        </div>
      </FieldSurroundings>
    </ScrollArea>
  );
}
