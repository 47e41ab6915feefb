/*
 * Gives settings screens their common frame: an app bar with the title as the head, and the
 * children in one column below it.
 */
import type { ReactNode } from 'react';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import styles from './settings_page.module.css';

interface Props {
  readonly title: string;
  readonly children: ReactNode;
}

/** A screen of settings, in one column. */
export function SettingsPage({ title, children }: Props) {
  return (
    <AppPage head={<AppBar title={title} />} className={styles.column} hasCards>
      {children}
    </AppPage>
  );
}
