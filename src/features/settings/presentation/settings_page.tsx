import type { ReactNode } from 'react';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import styles from './settings_page.module.css';

interface Props {
  readonly title: string;
  readonly children: ReactNode;
}

/** A screen of settings: a head, and one column that scrolls. */
export function SettingsPage({ title, children }: Props) {
  return (
    <div className={styles.page}>
      <AppBar title={title} />
      <ScrollArea>
        <main className={styles.column}>{children}</main>
      </ScrollArea>
    </div>
  );
}
