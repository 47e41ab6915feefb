/*
 * Chooses which five tabs the client shows, and in which order, from two switches of the A/B test
 * configuration.
 */
import type { ABTestConfig } from '@/shared/config/ab_test_config';

export type TabName =
  | 'HomeRouterRoute'
  | 'GenerateHistoryRouterRoute'
  | 'ChatRoomListRoute'
  | 'GenerateRouterRoute'
  | 'CharacterListRoute'
  | 'NewMyUserRouterRoute';

/** The tabs from left to right. The client opens with the middle one. */
export function tabLayout({
  isQuestOpen,
  isNewHistoryPageReleased,
}: Pick<ABTestConfig, 'isQuestOpen' | 'isNewHistoryPageReleased'>): readonly TabName[] {
  // The history tab needs both switches; with just one of them on, the second list is used.
  // `GenerateRouterRoute` is third in both lists, which keeps it in the middle.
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
