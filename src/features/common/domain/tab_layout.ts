import type { ABTestConfig } from '@/shared/config/ab_test_config';

export type TabName =
  | 'HomeRouterRoute'
  | 'GenerateHistoryRouterRoute'
  | 'ChatRoomListRoute'
  | 'GenerateRouterRoute'
  | 'CharacterListRoute'
  | 'NewMyUserRouterRoute';

/** The tabs from the first to the last. The client opens on the middle one. */
export function tabLayout({
  isQuestOpen,
  isNewHistoryPageReleased,
}: Pick<ABTestConfig, 'isQuestOpen' | 'isNewHistoryPageReleased'>): readonly TabName[] {
  return isQuestOpen && isNewHistoryPageReleased
    ? [
        'HomeRouterRoute',
        'GenerateHistoryRouterRoute',
        'GenerateRouterRoute',
        'ChatRoomListRoute',
        'NewMyUserRouterRoute',
      ]
    : [
        'HomeRouterRoute',
        'ChatRoomListRoute',
        'GenerateRouterRoute',
        'CharacterListRoute',
        'NewMyUserRouterRoute',
      ];
}
