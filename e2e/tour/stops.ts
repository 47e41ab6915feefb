import { getCharacterPrompt } from '@/features/character_generate/data/catalogue';
import { beginDesign } from '@/features/character_generate/state/begin_design';
import { newDesign } from '@/features/character_generate/state/design_state';
import { searchFor } from '@/features/search/state/search_words';
import type { AppRoute, RouteName } from '@/router';
import * as routes from '@/router/routes';
import { shouldShowChatOnboardingProvider } from '@/shared/config/one_time_flags';
import type { Ref } from '@/state';
import { mailedResetToken, seededThings } from './seeded';

/** A route and a text on its page, one from the service if possible. */
type Stop = readonly [route: AppRoute, shows: string];

export type Stops = Partial<Record<RouteName, Stop>>;

export const stopsOf = { guest: guestStops, member: memberStops, staff: staffStops };

export type Visitor = keyof typeof stopsOf;

const email = 'member@example.com';
const username = 'hana_draws';

async function guestStops(ref: Ref) {
  const token = await mailedResetToken(ref, email);
  return {
    AuthenticationCodeRoute: [routes.AuthenticationCodeRoute({ email }), 'member@example.com'],
    BirthdayRoute: [routes.BirthdayRoute, 'Register Birthday'],
    ErrorRoute: [routes.ErrorRoute({ statusCode: 503, errorType: 'appLaunchError' }), 'ERR_503000'],
    LogInRoute: [routes.LogInRoute({ isSignup: false }), 'Forgot password?'],
    MaintenanceRoute: [
      routes.MaintenanceRoute({ textJa: '正午まで', textEn: 'Until noon' }),
      'Until noon',
    ],
    NotificationPermissionRoute: [routes.NotificationPermissionRoute(), 'When your post is Liked'],
    OnboardingRoute: [routes.OnboardingRoute, 'Click here to Log In'],
    ResetPasswordRoute: [routes.ResetPasswordRoute({ token }), 'Change Password'],
    SendPasswordResetEmailRoute: [routes.SendPasswordResetEmailRoute, 'Reset Password'],
    SignUpRoute: [routes.SignUpRoute, 'Continue with Email'],
  } satisfies Stops;
}

async function staffStops() {
  return {
    DebugRoute: [routes.DebugRoute, 'apiHost'],
    NsfwPostsRoute: [routes.NsfwPostsRoute, 'button "Show"'],
  } satisfies Stops;
}

type NamesIn<Table extends (ref: Ref) => unknown> = keyof Awaited<ReturnType<Table>>;

/** The member visits all routes that the others don't: the compiler demands a line for each. */
type MemberRouteName = Exclude<RouteName, NamesIn<typeof guestStops> | NamesIn<typeof staffStops>>;

async function memberStops(ref: Ref): Promise<Record<MemberRouteName, Stop>> {
  const seeded = await seededThings(ref);
  const { room, character, post, postCollection, picture: dto } = seeded;
  const { contestData, officialNotification, catalog } = seeded;
  const { themeId, themeName, category } = seeded.theme;
  const { characterId } = character;
  const own = { characterId, isMe: true };
  // Kept alive until the preview opens.
  const design = newDesign('guest');
  beginDesign(ref, design, await getCharacterPrompt(ref), character, character.fullBodyS3);
  searchFor(ref, 'sora');
  // Its dialog would cover the first chat room.
  ref.notifier(shouldShowChatOnboardingProvider).update(false);
  return {
    AccountPrivacySettingsRoute: [routes.AccountPrivacySettingsRoute, 'Account Privacy'],
    AchievementRoute: [routes.AchievementRoute, 'Lv. 12'],
    BlockUserRoute: [routes.BlockUserRoute, "You haven't blocked anyone"],
    CharacterCardRoute: [
      routes.CharacterCardRoute({ ...own, fromWhere: 'myPage' }),
      'Tends a small flower shop',
    ],
    CharacterCoverRoute: [routes.CharacterCoverRoute({ characterId }), 'Change'],
    CharacterCoverSettingRoute: [
      routes.CharacterCoverSettingRoute({ characterId, currentCoverImage: character.coverImage }),
      'Posts List',
    ],
    CharacterDetailRoute: [
      routes.CharacterDetailRoute({ ...own, showSendMessageButton: true, fromWhere: 'myPage' }),
      'Full Body',
    ],
    CharacterEditRoute: [routes.CharacterEditRoute({ characterId }), 'Meeting someone new'],
    CharacterListRoute: [routes.CharacterListRoute, 'Captain Plum'],
    CharacterNameRoute: [routes.CharacterNameRoute({ characterId }), 'Mio'],
    CharacterPublishSettingsEditRoute: [
      routes.CharacterPublishSettingsEditRoute({ characterId }),
      'Tends a small flower shop',
    ],
    CharacterPublishSettingsRoute: [
      routes.CharacterPublishSettingsRoute({ characterId }),
      'Tends a small flower shop',
    ],
    CharacterRouterRoute: [routes.CharacterRouterRoute, 'My Page'],
    CharacterSettingDetailRoute: [
      routes.CharacterSettingDetailRoute({ characterId }),
      'Gentle, curious',
    ],
    ChatCharacterSearchRoute: [routes.ChatCharacterSearchRoute, 'Keeper of a lighthouse'],
    ChatRoomListRoute: [routes.ChatRoomListRoute, 'You are up late'],
    ChatRoomRoute: [routes.ChatRoomRoute(room), 'I will keep a daisy'],
    ChatRoomSettingRoute: [
      routes.ChatRoomSettingRoute({ ...room, ...own }),
      'Tends a small flower shop',
    ],
    ChatRouterRoute: [routes.ChatRouterRoute, 'You are up late'],
    ChatStartRoute: [routes.ChatStartRoute, 'Captain Plum'],
    CollectionRoute: [routes.CollectionRoute, 'Quiet Skies'],
    CommentSettingsRoute: [routes.CommentSettingsRoute, 'Everyone can comment'],
    ConnectWithXRoute: [routes.ConnectWithXRoute, 'Connect with an X account'],
    ContestPostRoute: [
      routes.ContestPostRoute({
        contestId: contestData.id,
        place: 'contestTotalRanking',
        index: 0,
      }),
      '263pt',
    ],
    CreatePostCollectionRoute: [routes.CreatePostCollectionRoute(), 'Invite Co-Collector'],
    DarkModeOnboardingRoute: [routes.DarkModeOnboardingRoute, 'You can change this'],
    DarkModeSwitchRoute: [routes.DarkModeSwitchRoute, 'Light'],
    DeleteAccountRoute: [routes.DeleteAccountRoute({ email }), 'Do you really want'],
    EditPostCollectionRoute: [routes.EditPostCollectionRoute({ postCollection }), '@sora_no_iro'],
    EditProfileRoute: [
      routes.EditProfileRoute({ username, name: 'Hana', bio: '', link: '' }),
      'hana_draws',
    ],
    EditRoute: [routes.EditRoute({ dto }), 'Reset'],
    ExplainLevelRoute: [routes.ExplainLevelRoute, 'experience points'],
    FaqRoute: [routes.FaqRoute, 'How do I get diamonds?'],
    FeedbackRoute: [routes.FeedbackRoute, '0/2000'],
    FilterSettingsRoute: [routes.FilterSettingsRoute, 'Turn on the filter'],
    FirstPostRoute: [
      routes.FirstPostRoute({ dto, mission: undefined, inviteMission: undefined }),
      'Congratulations',
    ],
    FollowRequestsRoute: [routes.FollowRequestsRoute, 'Follow requests'],
    FolloweeRoute: [routes.FolloweeRoute({ username }), '@katya_snow'],
    FollowerRoute: [routes.FollowerRoute({ username }), '@yume_kumo'],
    GenerateHistoryRoute: [routes.GenerateHistoryRoute, '女の子, 着物'],
    GenerateHistoryRouterRoute: [routes.GenerateHistoryRouterRoute, '女の子, 着物'],
    GeneratePictureFromThemeRoute: [routes.GeneratePictureFromThemeRoute, 'トップス'],
    GenerateRoute: [routes.GenerateRoute, 'Summer Festival'],
    GenerateRouterRoute: [routes.GenerateRouterRoute, 'Summer Festival'],
    HalloweenHelpRoute: [routes.HalloweenHelpRoute({ contestData }), 'Entry Period'],
    HalloweenRoute: [routes.HalloweenRoute({ contestData }), '167pt'],
    HashtagDetailsRoute: [routes.HashtagDetailsRoute({ hashtagName: 'sky' }), '8 people joined'],
    HistoryRoute: [routes.HistoryRoute, '9h'],
    HomeRoute: [routes.HomeRoute, 'moon, night, sea'],
    HomeRouterRoute: [routes.HomeRouterRoute, 'moon, night, sea'],
    I2cSourceUploadRoute: [
      routes.I2cSourceUploadRoute({ isBeforeSignup: false, isEditingCharacter: false }),
      'Use a picture of one person',
    ],
    I2iGenerateRoute: [routes.I2iGenerateRoute(), 'Captain Plum'],
    InviteCampaignRoute: [routes.InviteCampaignRoute, '@budi.senja'],
    InvitedCollectionListRoute: [routes.InvitedCollectionListRoute, 'Night City'],
    ItemBagRoute: [routes.ItemBagRoute, 'Blue Diamond'],
    LeagueHelpRoute: [routes.LeagueHelpRoute, 'Whale League'],
    LikedPostsRoute: [routes.LikedPostsRoute(), 'Mika'],
    MentionSettingsRoute: [routes.MentionSettingsRoute, 'Following'],
    MissionListRoute: [routes.MissionListRoute, 'Level 10 Achieved'],
    MyProfileRoute: [routes.MyProfileRoute, 'Watercolour skies'],
    NewMyUserRouteRoute: [routes.NewMyUserRouteRoute, 'Watercolour skies'],
    NewMyUserRouterRoute: [routes.NewMyUserRouterRoute, 'Watercolour skies'],
    NotificationRoute: [routes.NotificationRoute, 'liked your pics'],
    OfficialNotificationDetailRoute: [
      routes.OfficialNotificationDetailRoute({ officialNotification }),
      'The Halloween contest is open!',
    ],
    OverlayRootRoute: [routes.OverlayRootRoute, ''],
    PersonalInfoRoute: [routes.PersonalInfoRoute, 'member@example.com'],
    PostCollectionCollectorListRoute: [
      routes.PostCollectionCollectorListRoute({ postCollection }),
      'Co-Owner',
    ],
    PostCollectionDetailsRoute: [
      routes.PostCollectionDetailsRoute({ postCollectionId: 'quiet-skies' }),
      '45 Posts',
    ],
    PostFromHistoryRoute: [routes.PostFromHistoryRoute, '9h'],
    PostReestablishRoute: [
      routes.PostReestablishRoute({ post, promptStatus: post.promptStatus }),
      '屋上のふたり',
    ],
    PostRoute: [routes.PostRoute({ initialPost: post, heroTag: 'post' }), 'この空の色、大好きです'],
    PostSettingsRoute: [routes.PostSettingsRoute({ dto }), 'Word Visibility'],
    PreviewPictureRoute: [
      routes.PreviewPictureRoute({
        dto,
        initialState: { kind: 'generated', picture: dto },
        isHistory: true,
        sourceRouteName: undefined,
      }),
      '女の子, 着物',
    ],
    PrivacyRoute: [routes.PrivacyRoute, 'Blocked Users'],
    QRRoute: [routes.QRRoute({ username }), '@hana_draws'],
    QuoteExampleRoute: [
      routes.QuoteExampleRoute({ currentSelectedQuote: '', otherSelectedQuote: [] }),
      'What do you usually do?',
    ],
    RankingRoute: [routes.RankingRoute({ defaultLeagueId: 1 }), 'Lv. 1–4'],
    RestrictNotificationRoute: [
      routes.RestrictNotificationRoute({
        normalNotification: { time: new Date().toISOString(), banFreezeCause: 1 },
      }),
      'Your account may be suspended',
    ],
    RewardRoute: [routes.RewardRoute({ catalog }), 'Level 12 Rewards'],
    RouteContainer: [routes.RouteContainer(), 'My Page'],
    SearchResultRoute: [routes.SearchResultRoute, '@sora_no_iro'],
    SearchResultUserListRoute: [routes.SearchResultUserListRoute, '@sora_no_iro'],
    SearchTopRoute: [routes.SearchTopRoute, '#moonlight'],
    SendObjectionRoute: [routes.SendObjectionRoute, 'Reason for objection'],
    SettingsRoute: [routes.SettingsRoute, 'Terms of Service'],
    T2iGenerateRoute: [routes.T2iGenerateRoute(), 'Captain Plum'],
    ThemeDetailRoute: [routes.ThemeDetailRoute({ themeId }), 'First Day of School'],
    ThemeGenerateRoute: [
      routes.ThemeGenerateRoute({ themeId, themeName, category }),
      'Captain Plum',
    ],
    ThemeListRoute: [routes.ThemeListRoute, 'Summer Festival'],
    ThemeSavedRoute: [routes.ThemeSavedRoute, 'button "Create"'],
    ThemeSearchRoute: [routes.ThemeSearchRoute({ query: 'art' }), 'Botanical Art'],
    UserRouteRoute: [routes.UserRouteRoute({ username: 'sora_no_iro' }), '毎日一枚'],
    V3CharacterGenerateRoute: [
      routes.V3CharacterGenerateRoute({
        beforeUserRegistrationComplete: false,
        sourceCharacter: undefined,
        initialStandingS3: undefined,
      }),
      'Hair Style',
    ],
    V3CharacterPreviewRoute: [
      routes.V3CharacterPreviewRoute({
        design,
        sourceCharacter: character,
      }),
      'Remake',
    ],
  };
}
