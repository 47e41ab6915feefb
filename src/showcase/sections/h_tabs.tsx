import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { drawnPicture } from '../drawn_pictures';
import styles from './h_tabs.module.css';

export const title = 'Tabs';

/** Tabs that fill a screen: each page scrolls by itself. */
export function Section() {
  const tabs = useAppTabs(1);
  return (
    <div className={styles.screen}>
      <AppTabBar tabs={tabs} label="Counts">
        {[3, 30, 60].map((count) => (
          <span key={count}>{count}</span>
        ))}
      </AppTabBar>
      <AppTabPages tabs={tabs}>
        {[3, 30, 60].map((count) => (
          <ScrollArea key={count}>
            {Array.from({ length: count }, (_, index) => (
              <p key={drawnPicture(index).contentId} className={styles.line}>
                {drawnPicture(index).title}
              </p>
            ))}
          </ScrollArea>
        ))}
      </AppTabPages>
    </div>
  );
}
