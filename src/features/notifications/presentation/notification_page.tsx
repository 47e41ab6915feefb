import type { ReactNode } from 'react';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { clearNotificationBadge } from '@/shared/services/app_badge_counter';
import type { AsyncValue, Provider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { NormalNotification } from '../domain/normal_notification';
import { followRequestsProvider } from '../state/follow_requests';
import {
  allNotificationsProvider,
  commentNotificationsProvider,
  mentionNotificationsProvider,
} from '../state/notifications';
import { officialNotificationsProvider } from '../state/official_notifications';
import { FollowRequestsHeader } from './follow_requests/follow_requests_header';
import styles from './notification_page.module.css';
import { OfficialNotificationItem } from './official_notification_item';
import { NormalNotificationItem } from './row/normal_notification_item';
import { WholeList } from './whole_list';

export function NotificationScreen() {
  const ref = useProviderRef();
  const l10n = useL10n();
  const tabs = useAppTabs();
  const { isMentionReleased } = ref.read(abTestConfigProvider);
  // Watched here, so that every list loads before its tab is first shown.
  const all = useWatch(allNotificationsProvider);
  const comments = useWatch(commentNotificationsProvider);
  const mentions = useWatch(mentionNotificationsProvider);
  const announcements = useWatch(officialNotificationsProvider);
  useOnMount(() => clearNotificationBadge(ref));

  return (
    <div className={styles.page}>
      <AppBar title={l10n.notifications} />
      <main className={styles.body}>
        <AppTabBar
          tabs={tabs}
          label={l10n.notifications}
          isScrollable={isMentionReleased}
          className={styles.tabs}
        >
          {l10n.all}
          {l10n.comments}
          {isMentionReleased && l10n.mention}
          {l10n.announcements}
        </AppTabBar>
        <AppTabPages tabs={tabs}>
          <Tab sources={[allNotificationsProvider, followRequestsProvider]}>
            <FollowRequestsHeader />
            <Notifications list={all} />
          </Tab>
          <Tab sources={[commentNotificationsProvider]}>
            <Notifications list={comments} />
          </Tab>
          {isMentionReleased && (
            <Tab sources={[mentionNotificationsProvider]}>
              <Notifications list={mentions} />
            </Tab>
          )}
          <Tab sources={[officialNotificationsProvider]}>
            <WholeList
              list={announcements}
              renderRow={(announcement) => (
                <li key={announcement.id}>
                  <OfficialNotificationItem officialNotification={announcement} />
                </li>
              )}
            />
          </Tab>
        </AppTabPages>
      </main>
    </div>
  );
}

interface TabProps {
  /** The providers that a pull to refresh reloads. */
  readonly sources: readonly Provider<unknown>[];
  readonly children: ReactNode;
}

function Tab({ sources, children }: TabProps) {
  const ref = useProviderRef();
  const reload = () => {
    for (const source of sources) ref.invalidate(source);
  };
  return (
    <AppRefreshIndicator onRefresh={reload}>
      <ScrollArea>
        <div className={styles.column}>{children}</div>
      </ScrollArea>
    </AppRefreshIndicator>
  );
}

function Notifications({ list }: { readonly list: AsyncValue<readonly NormalNotification[]> }) {
  const l10n = useL10n();
  return (
    <WholeList
      list={list}
      // Mentions have no id of their own.
      renderRow={(notification, place) => (
        <NormalNotificationItem key={place} notification={notification} />
      )}
      empty={<p className={styles.empty}>{l10n.noNotification}</p>}
    />
  );
}
