import type { MouseEvent, ReactNode } from 'react';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { leaveTextField } from './leave_text_field';
import styles from './settings_card.module.css';

interface Props {
  readonly hasRoomBelow?: boolean;
  readonly children: ReactNode;
}

/** One page of settings. */
export function SettingsCard({ hasRoomBelow = false, children }: Props) {
  return (
    <ScrollArea>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: a key press has nothing to put away */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a tap beside the fields leaves them */}
      <div className={styles.page} onClick={leaveFields}>
        <div className={styles.card}>{children}</div>
        {hasRoomBelow && <div className={styles.room} />}
      </div>
    </ScrollArea>
  );
}

function leaveFields({ target }: MouseEvent): void {
  const isControl = (target as Element).closest('button, input, textarea, label, [role="option"]');
  if (isControl === null) leaveTextField();
}
