import { useEffect, useState } from 'react';
import { useBackInterceptor } from '@/router';
import { TabsView } from '@/router/router_view';
import type { RouteContainerArgs } from '@/router/routes';
import { useTabs } from '@/router/use_tabs';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import {
  selectedActiveTabStreamProvider,
  selectedNextTabStreamProvider,
  selectedTabNameProvider,
} from '@/shared/presentation/navigation/tab_state';
import { useProviderRef } from '@/state/react';
import { tabLayout } from '../domain/tab_layout';
import { BottomNavigationBar } from './bottom_navigation_bar';
import styles from './screen_container.module.css';
import { useShellWork } from './use_shell_work';

const stay = () => true;

/** The shell for signed-in users: five tabs, each of which keeps its state. */
export function ScreenContainer({ isLaunch = false }: RouteContainerArgs) {
  const ref = useProviderRef();
  const [names] = useState(() => tabLayout(ref.read(abTestConfigProvider)));
  const tabs = useTabs(names, 'GenerateRouterRoute');
  useBackInterceptor(stay);
  useShellWork(tabs, isLaunch);
  // Tabs are switched by taps, by notifications, and by leaving the waiting view.
  useEffect(
    () => tabs.subscribe(() => ref.notifier(selectedTabNameProvider).set(names[tabs.activeIndex]!)),
    [tabs, ref, names],
  );

  const select = (index: number) => {
    const name = names[index]!;
    const { stack } = tabs.tabs[index]!;
    const isActive = index === tabs.activeIndex;
    if (!isActive) tabs.setActiveIndex(index);
    // Not at the first visit, for which the tab's page was only just created.
    if (stack) {
      const stream = isActive ? selectedActiveTabStreamProvider : selectedNextTabStreamProvider;
      ref.read(stream).emit(name);
    }
    // Last, so that subscribers can still tell whether their page was covered.
    if (isActive) stack?.popToRoot();
  };

  return (
    <div className={styles.shell}>
      <div className={styles.tabs}>
        <TabsView tabs={tabs} />
      </div>
      <BottomNavigationBar names={names} activeIndex={tabs.activeIndex} onSelect={select} />
    </div>
  );
}
