/*
 * Draws the bar of tabs: a button for each name it is given, in that order, with an icon and a
 * translated label. The bar keeps no selection of its own; the caller passes the active index and
 * learns of a click through `onSelect`. Two of the icons are components that watch a count
 * themselves, so the bar doesn't have to know about counts.
 */
import { ChatCircleDotsIcon } from '@phosphor-icons/react/dist/csr/ChatCircleDots';
import { CirclesFourIcon } from '@phosphor-icons/react/dist/csr/CirclesFour';
import { ClockCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ClockCounterClockwise';
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { SmileyIcon } from '@phosphor-icons/react/dist/csr/Smiley';
import { UserCircleIcon } from '@phosphor-icons/react/dist/csr/UserCircle';
import type { ReactNode } from 'react';
import { unreadChatCountProvider } from '@/features/chat/state/unread_chat_count';
import { unreadNotificationCountProvider } from '@/features/notifications/state/unread_notification_count';
import type { L10n } from '@/gen_l10n/l10n';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CountBadge } from '@/shared/presentation/layout/count_badge';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { useProviderRef, useWatch } from '@/state/react';
import type { TabName } from '../domain/tab_layout';
import styles from './bottom_navigation_bar.module.css';

/**
 * These elements are created once, when the module loads, and the hooks of the two badges run when
 * the bar renders them. The type asks for an entry for every `TabName`, so a new tab doesn't
 * compile without an icon.
 */
const icons: Readonly<Record<TabName, ReactNode>> = {
  HomeRouterRoute: <CirclesFourIcon weight="bold" />,
  GenerateHistoryRouterRoute: <ClockCounterClockwiseIcon weight="bold" />,
  ChatRoomListRoute: <UnreadChatBadge />,
  GenerateRouterRoute: <PlusIcon weight="bold" />,
  CharacterListRoute: <SmileyIcon weight="bold" />,
  NewMyUserRouterRoute: <NotificationBadge />,
};

interface Props {
  readonly names: readonly TabName[];
  /**
   * An index into `names`, like the argument of `onSelect`. Index 1 is the chat in one layout and
   * the history in the other, so it means nothing without the list.
   */
  readonly activeIndex: number;
  readonly onSelect: (index: number) => void;
}

export function BottomNavigationBar({ names, activeIndex, onSelect }: Props) {
  const l10n = useL10n();
  // Read and not watched, so a changed configuration reaches the labels when the bar next renders.
  const { isQuestOpen } = useProviderRef().read(abTestConfigProvider);
  return (
    <nav className={styles.bar}>
      {names.map((name, index) => (
        <button
          key={name}
          type="button"
          className={styles.item}
          aria-current={index === activeIndex ? 'page' : undefined}
          onClick={() => onSelect(index)}
        >
          <span className={styles.icon}>{icons[name]}</span>
          <span className={styles.label}>
            <ScaleDown>{labelOf(name, l10n, isQuestOpen)}</ScaleDown>
          </span>
        </button>
      ))}
    </nav>
  );
}

/**
 * There is no default case on purpose of the types: with a return type of `string`, a new
 * `TabName` without a label is a compile error under strict checks.
 */
function labelOf(name: TabName, l10n: L10n, isQuestOpen: boolean): string {
  switch (name) {
    case 'HomeRouterRoute':
      return l10n.gallery;
    case 'GenerateHistoryRouterRoute':
      return l10n.historyTabTitle;
    case 'ChatRoomListRoute':
      return l10n.chat;
    case 'GenerateRouterRoute':
      return l10n.create;
    case 'CharacterListRoute':
      return l10n.character;
    case 'NewMyUserRouterRoute':
      // Depends on `isQuestOpen` alone, while the layout with the history tab needs a second
      // switch. The label `myPage` can therefore appear in either layout.
      return isQuestOpen ? l10n.myPage : l10n.profile;
  }
}

function UnreadChatBadge() {
  // Watched here and not in the bar, so a new count concerns this badge and not the other tabs.
  const count = useWatch(unreadChatCountProvider);
  return (
    <>
      <ChatCircleDotsIcon weight="bold" />
      <CountBadge count={count} className={styles.chatBadge} />
    </>
  );
}

function NotificationBadge() {
  // The count is passed on as it is; how zero or a large number looks is up to `CountBadge`.
  const count = useWatch(unreadNotificationCountProvider);
  return (
    <>
      <UserCircleIcon weight="bold" />
      <CountBadge count={count} className={styles.notificationBadge} />
    </>
  );
}
