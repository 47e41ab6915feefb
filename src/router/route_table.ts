import {
  notificationPermissionGuard,
  onboardingGuard,
  pendingCodeGuard,
  reviewingGuard,
  superUserGuard,
} from './guards';
import type { RouteDefinition, RouteName, RouteTable, TabDefinition } from './route';
import {
  CharacterListRoute,
  ChatRoomListRoute,
  GenerateHistoryRoute,
  GenerateRoute,
  HomeRoute,
  NewMyUserRouteRoute,
  RouteContainer,
} from './routes';
import { type Screens, screen } from './screen';

const screens: Screens = {
  AccountPrivacySettingsRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/privacy/choice_screens'))
        .AccountPrivacySettingsScreen,
  ),
  AchievementRoute: screen(
    async () => (await import('@/features/record/presentation/achievement_page')).AchievementPage,
  ),
  AuthenticationCodeRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/sign_up/authentication_code_screen'))
        .AuthenticationCodeScreen,
  ),
  BirthdayRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/sign_up/birthday_screen')).BirthdayScreen,
  ),
  BlockUserRoute: screen(
    async () =>
      (await import('@/features/profile/presentation/lists/block_user_screen')).BlockUserScreen,
  ),
  CharacterCardRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/card/character_card_page'))
        .CharacterCardPage,
  ),
  CharacterCoverRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/cover/character_cover_page'))
        .CharacterCoverPage,
  ),
  CharacterCoverSettingRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/cover/character_cover_setting_page'))
        .CharacterCoverSettingPage,
  ),
  CharacterDetailRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/detail/character_detail_page'))
        .CharacterDetailPage,
  ),
  CharacterEditRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/persona/character_edit_page'))
        .CharacterEditPage,
  ),
  CharacterListRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/list/character_list_page'))
        .CharacterListPage,
  ),
  CharacterNameRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/persona/character_name_page'))
        .CharacterNamePage,
  ),
  CharacterPublishSettingsEditRoute: screen(
    async () =>
      (
        await import(
          '@/features/character_page/presentation/persona/character_publish_settings_edit_page'
        )
      ).CharacterPublishSettingsEditPage,
  ),
  CharacterPublishSettingsRoute: screen(
    async () =>
      (
        await import(
          '@/features/character_page/presentation/persona/character_publish_settings_page'
        )
      ).CharacterPublishSettingsPage,
  ),
  CharacterSettingDetailRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/persona/character_setting_detail_page'))
        .CharacterSettingDetailPage,
  ),
  ChatCharacterSearchRoute: screen(
    async () =>
      (await import('@/features/chat/presentation/start/chat_character_search_page'))
        .ChatCharacterSearchPage,
  ),
  ChatRoomListRoute: screen(
    async () =>
      (await import('@/features/chat/presentation/room_list/chat_room_list_page')).ChatRoomListPage,
  ),
  ChatRoomRoute: screen(
    async () => (await import('@/features/chat/presentation/room/chat_room_page')).ChatRoomPage,
  ),
  ChatRoomSettingRoute: screen(
    async () =>
      (await import('@/features/chat/presentation/settings/chat_room_setting_page'))
        .ChatRoomSettingPage,
  ),
  ChatStartRoute: screen(
    async () => (await import('@/features/chat/presentation/start/chat_start_page')).ChatStartPage,
  ),
  CollectionRoute: screen(
    async () =>
      (await import('@/features/post_collection/presentation/lists/collection_screen'))
        .CollectionScreen,
  ),
  CommentSettingsRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/privacy/choice_screens'))
        .CommentSettingsScreen,
  ),
  ConnectWithXRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/connect_with_x_screen')).ConnectWithXScreen,
  ),
  ContestPostRoute: screen(
    async () =>
      (await import('@/features/post_page/presentation/contest/contest_post_screen'))
        .ContestPostScreen,
    { transition: 'flight' },
  ),
  CreatePostCollectionRoute: screen(
    async () =>
      (await import('@/features/post_collection/presentation/form/create_post_collection_page'))
        .CreatePostCollectionPage,
  ),
  DarkModeOnboardingRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/dark_mode_onboarding_page'))
        .DarkModeOnboardingPage,
    { transition: 'slideUp' },
  ),
  DarkModeSwitchRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/dark_mode_switch_screen'))
        .DarkModeSwitchScreen,
  ),
  DebugRoute: screen(
    async () => (await import('@/features/settings/presentation/debug/debug_page')).DebugPage,
    { guards: [superUserGuard] },
  ),
  DeleteAccountRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/leaving/delete_account_screen'))
        .DeleteAccountScreen,
  ),
  EditPostCollectionRoute: screen(
    async () =>
      (await import('@/features/post_collection/presentation/form/edit_post_collection_page'))
        .EditPostCollectionPage,
  ),
  EditProfileRoute: screen(
    async () =>
      (await import('@/features/profile/presentation/edit/edit_profile_page')).EditProfilePage,
  ),
  EditRoute: screen(async () => {
    // A drawing is kept only by posting it, and that page's code might not be loaded later.
    const [{ EditPage }] = await Promise.all([
      import('@/features/gen_edit/presentation/edit_page'),
      import('@/features/posting/presentation/post_settings_screen'),
    ]);
    return EditPage;
  }),
  ErrorRoute: screen(
    async () => (await import('@/features/out_of_service/presentation/error_screen')).ErrorScreen,
  ),
  ExplainLevelRoute: screen(
    async () =>
      (await import('@/features/level/presentation/explain_level_screen')).ExplainLevelScreen,
  ),
  FaqRoute: screen(
    async () => (await import('@/features/settings/presentation/faq_screen')).FaqScreen,
  ),
  FeedbackRoute: screen(
    async () => (await import('@/features/settings/presentation/feedback_screen')).FeedbackScreen,
  ),
  FilterSettingsRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/privacy/choice_screens'))
        .FilterSettingsScreen,
  ),
  FirstPostRoute: screen(
    async () => (await import('@/features/posting/presentation/first_post_page')).FirstPostPage,
  ),
  FollowRequestsRoute: screen(
    async () =>
      (await import('@/features/notifications/presentation/follow_requests/follow_requests_page'))
        .FollowRequestsScreen,
  ),
  FolloweeRoute: screen(
    async () =>
      (await import('@/features/profile/presentation/lists/followee_screen')).FolloweeScreen,
  ),
  FollowerRoute: screen(
    async () =>
      (await import('@/features/profile/presentation/lists/follower_screen')).FollowerScreen,
  ),
  GenerateHistoryRoute: screen(
    async () =>
      (await import('@/features/gen_history/presentation/generate_history_screen'))
        .GenerateHistoryScreen,
  ),
  GeneratePictureFromThemeRoute: screen(
    async () =>
      (
        await import(
          '@/features/gen_theme/presentation/attribute_form/generate_picture_from_theme_page'
        )
      ).GeneratePictureFromThemePage,
  ),
  GenerateRoute: screen(
    async () => (await import('@/features/create_tab/presentation/generate_screen')).GenerateScreen,
  ),
  HalloweenHelpRoute: screen(
    async () =>
      (await import('@/features/contest/presentation/rules/halloween_help_page')).HalloweenHelpPage,
    { transition: 'fade' },
  ),
  HalloweenRoute: screen(
    async () => (await import('@/features/contest/presentation/page/halloween_page')).HalloweenPage,
  ),
  HashtagDetailsRoute: screen(
    async () =>
      (await import('@/features/post_page/presentation/hashtag/hashtag_details_page'))
        .HashtagDetailsPage,
  ),
  HistoryRoute: screen(
    async () =>
      (await import('@/features/gen_history/presentation/grid/history_screen')).HistoryScreen,
  ),
  HomeRoute: screen(
    async () => (await import('@/features/gallery/presentation/home_screen')).HomeScreen,
  ),
  I2cSourceUploadRoute: screen(
    async () =>
      (await import('@/features/character_generate/presentation/upload/i2c_source_upload_screen'))
        .I2cSourceUploadScreen,
  ),
  I2iGenerateRoute: screen(
    async () =>
      (await import('@/features/gen_i2i/presentation/i2i_generate_screen')).I2iGenerateScreen,
  ),
  InviteCampaignRoute: screen(
    async () =>
      (await import('@/features/invite/presentation/invite_campaign_page')).InviteCampaignPage,
  ),
  InvitedCollectionListRoute: screen(
    async () =>
      (await import('@/features/post_collection/presentation/lists/invited_collection_list_page'))
        .InvitedCollectionListPage,
  ),
  ItemBagRoute: screen(
    async () => (await import('@/features/item_bag/presentation/item_bag_screen')).ItemBagScreen,
  ),
  LeagueHelpRoute: screen(
    async () => (await import('@/features/ranking/presentation/league_help_page')).LeagueHelpPage,
  ),
  LikedPostsRoute: screen(
    async () =>
      (await import('@/features/post/presentation/pages/liked_posts_page')).LikedPostsPage,
  ),
  LogInRoute: screen(
    async () => (await import('@/features/auth/presentation/sign_in/log_in_screen')).LogInScreen,
  ),
  MaintenanceRoute: screen(
    async () =>
      (await import('@/features/out_of_service/presentation/maintenance_screen')).MaintenanceScreen,
  ),
  MentionSettingsRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/privacy/choice_screens'))
        .MentionSettingsScreen,
  ),
  MissionListRoute: screen(
    async () =>
      (await import('@/features/quest/presentation/mission_list_screen')).MissionListScreen,
  ),
  MyProfileRoute: screen(
    async () =>
      (await import('@/features/profile_page/presentation/my_profile_screen')).MyProfileScreen,
  ),
  NewMyUserRouteRoute: screen(
    async () =>
      (await import('@/features/profile_page/presentation/new_my_user_page_screen'))
        .NewMyUserPageScreen,
  ),
  NotificationPermissionRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/onboarding/notification_permission_page'))
        .NotificationPermissionPage,
    {
      guards: [notificationPermissionGuard],
    },
  ),
  NotificationRoute: screen(
    async () =>
      (await import('@/features/notifications/presentation/notification_page')).NotificationScreen,
  ),
  NsfwPostsRoute: screen(
    async () => (await import('@/features/post/presentation/pages/nsfw_posts_page')).NsfwPostsPage,
  ),
  OfficialNotificationDetailRoute: screen(
    async () =>
      (await import('@/features/notifications/presentation/official_notification_detail'))
        .OfficialNotificationDetail,
  ),
  OnboardingRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/onboarding/onboarding_page')).OnboardingPage,
    { guards: [pendingCodeGuard] },
  ),
  OverlayRootRoute: screen(
    async () => (await import('@/shared/presentation/pip/overlay_root_page')).OverlayRootPage,
  ),
  PersonalInfoRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/personal_info_screen')).PersonalInfoScreen,
  ),
  PostCollectionCollectorListRoute: screen(
    async () =>
      (await import('@/features/post_collection/presentation/collectors/collector_list_page'))
        .PostCollectionCollectorListPage,
  ),
  PostCollectionDetailsRoute: screen(
    async () =>
      (await import('@/features/collection_page/presentation/post_collection_details_page'))
        .PostCollectionDetailsPage,
  ),
  PostFromHistoryRoute: screen(
    async () =>
      (await import('@/features/gen_history/presentation/grid/post_from_history_screen'))
        .PostFromHistoryScreen,
  ),
  PostReestablishRoute: screen(
    async () =>
      (await import('@/features/posting/presentation/post_reestablish_screen'))
        .PostReestablishScreen,
  ),
  PostRoute: screen(
    async () => (await import('@/features/post_page/presentation/screen/post_screen')).PostScreen,
    { transition: 'flight' },
  ),
  PostSettingsRoute: screen(
    async () =>
      (await import('@/features/posting/presentation/post_settings_screen')).PostSettingsScreen,
  ),
  PreviewPictureRoute: screen(
    async () =>
      (await import('@/features/gen_preview/presentation/preview_picture_screen'))
        .PreviewPictureScreen,
  ),
  PrivacyRoute: screen(
    async () =>
      (await import('@/features/settings/presentation/privacy/privacy_screen')).PrivacyScreen,
  ),
  QRRoute: screen(async () => (await import('@/features/profile/presentation/qr/qr_page')).QRPage),
  QuoteExampleRoute: screen(
    async () =>
      (await import('@/features/character_page/presentation/persona/quote_example_page'))
        .QuoteExamplePage,
  ),
  RankingRoute: screen(
    async () => (await import('@/features/ranking/presentation/ranking_page')).RankingPage,
  ),
  ResetPasswordRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/password_reset/reset_password_page'))
        .ResetPasswordPage,
  ),
  RestrictNotificationRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/restriction/restrict_notification_screen'))
        .RestrictNotificationScreen,
  ),
  RewardRoute: screen(
    async () => (await import('@/features/level/presentation/reward_screen')).RewardScreen,
  ),
  RouteContainer: screen(
    async () => (await import('@/features/common/presentation/screen_container')).ScreenContainer,
    { guards: [onboardingGuard] },
  ),
  SearchResultRoute: screen(
    async () =>
      (await import('@/features/search/presentation/search_result_page')).SearchResultPage,
  ),
  SearchResultUserListRoute: screen(
    async () =>
      (await import('@/features/search/presentation/search_result_user_list_page'))
        .SearchResultUserListPage,
  ),
  SearchTopRoute: screen(
    async () => (await import('@/features/search/presentation/search_top_page')).SearchTopPage,
  ),
  SendObjectionRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/restriction/send_objection_page'))
        .SendObjectionPage,
  ),
  SendPasswordResetEmailRoute: screen(
    async () =>
      (await import('@/features/auth/presentation/password_reset/send_password_reset_email_page'))
        .SendPasswordResetEmailPage,
  ),
  SettingsRoute: screen(
    async () => (await import('@/features/settings/presentation/settings_screen')).SettingsScreen,
  ),
  SignUpRoute: screen(
    async () => (await import('@/features/auth/presentation/sign_up/sign_up_screen')).SignUpScreen,
  ),
  T2iGenerateRoute: screen(
    async () =>
      (await import('@/features/gen_t2i/presentation/t2i_generate_screen')).T2iGenerateScreen,
  ),
  ThemeDetailRoute: screen(
    async () =>
      (await import('@/features/gen_theme/presentation/detail/theme_detail_screen'))
        .ThemeDetailScreen,
    { guards: [reviewingGuard] },
  ),
  ThemeGenerateRoute: screen(
    async () =>
      (await import('@/features/gen_theme/presentation/generate/theme_generate_screen'))
        .ThemeGenerateScreen,
  ),
  ThemeListRoute: screen(
    async () =>
      (await import('@/features/gen_theme/presentation/lists/theme_list_page')).ThemeListPage,
  ),
  ThemeSavedRoute: screen(
    async () =>
      (await import('@/features/gen_theme/presentation/lists/theme_saved_screen')).ThemeSavedScreen,
  ),
  ThemeSearchRoute: screen(
    async () =>
      (await import('@/features/gen_theme/presentation/search/theme_search_screen'))
        .ThemeSearchScreen,
  ),
  UserRouteRoute: screen(
    async () =>
      (await import('@/features/profile_page/presentation/user_page_screen')).UserPageScreen,
  ),
  V3CharacterGenerateRoute: screen(
    async () =>
      (await import('@/features/character_generate/presentation/character_generate_page'))
        .V3CharacterGeneratePage,
  ),
  V3CharacterPreviewRoute: screen(
    async () =>
      (await import('@/features/character_generate/presentation/preview/character_preview_screen'))
        .V3CharacterPreviewScreen,
  ),
};

const tabs: readonly TabDefinition[] = [
  { name: 'HomeRouterRoute', initial: HomeRoute, routes: new Set(['HomeRoute', 'PostRoute']) },
  { name: 'ChatRouterRoute', initial: ChatRoomListRoute, routes: new Set(['ChatRoomListRoute']) },
  {
    name: 'GenerateHistoryRouterRoute',
    initial: GenerateHistoryRoute,
    routes: new Set(['GenerateHistoryRoute']),
  },
  { name: 'GenerateRouterRoute', initial: GenerateRoute, routes: new Set(['GenerateRoute']) },
  {
    name: 'CharacterRouterRoute',
    initial: CharacterListRoute,
    routes: new Set(['CharacterListRoute', 'PostRoute']),
  },
  {
    name: 'NewMyUserRouterRoute',
    initial: NewMyUserRouteRoute,
    routes: new Set(['NewMyUserRouteRoute']),
  },
];

/** These open only inside their tab. */
const tabRoots = new Set<RouteName>(['HomeRoute', 'GenerateRoute', 'NewMyUserRouteRoute']);

const definitions = new Map(Object.entries(screens) as [RouteName, RouteDefinition][]);

export const routeTable: RouteTable = {
  definitions,
  root: new Set([...definitions.keys()].filter((name) => !tabRoots.has(name))),
  tabs,
  tabHost: RouteContainer(),
};
