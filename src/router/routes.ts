/*
 * Builds the values that tell the router which screen to open: a `name`, by which the page's
 * definition is found, and `args`, which the page layer spreads over the page component as its
 * props. An args interface is therefore also a promise about props, and renaming a field means
 * changing the page with it. Screens without arguments are ready-made objects, the others are
 * functions that make a new route on each call. The imports are types only, so loading the routes
 * loads no feature. The builders at the end are function declarations because the constants above
 * call them while the module loads.
 */
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import type { Design } from '@/features/character_generate/state/design_state';
import type { ContestData } from '@/features/contest/domain/contest_data';
import type { GeneratePictureState } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
import type { I2iInitialInput } from '@/features/gen_i2i/domain/i2i_input';
import type { T2iInitialInput } from '@/features/gen_t2i/domain/t2i_input';
import type { InviteMission } from '@/features/invite/domain/invite_mission';
import type { LevelReward } from '@/features/level/domain/level_reward';
import type { NormalNotification } from '@/features/notifications/domain/normal_notification';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import type { Post } from '@/features/post/domain/post';
import type { PromptPublicationRange } from '@/features/post/domain/prompt_publication_range';
import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import type { Mission } from '@/features/quest/domain/mission';
import type { AppErrorType } from '@/shared/network/app_error_type';
import type { ContestPlace, Place } from '@/shared/services/analytics/place';
import type { AppRoute, RouteName } from './route';

/** One route for each screen: a constant, or a function of the screen's arguments. */
export const AccountPrivacySettingsRoute = constant('AccountPrivacySettingsRoute');
export const AchievementRoute = constant('AchievementRoute');

export interface AuthenticationCodeRouteArgs {
  readonly email: string;
}
/**
 * The string has to repeat the export's name. The router goes by the string alone, and
 * routes.test.ts compares the two for each export.
 */
export const AuthenticationCodeRoute =
  route<AuthenticationCodeRouteArgs>('AuthenticationCodeRoute');
export const BirthdayRoute = constant('BirthdayRoute');
export const BlockUserRoute = constant('BlockUserRoute');

export interface CharacterCardRouteArgs {
  readonly characterId: number;
  readonly isMe: boolean;
  /**
   * Required, so that no caller can open the card without telling analytics where from.
   */
  readonly fromWhere: Place;
}
export const CharacterCardRoute = route<CharacterCardRouteArgs>('CharacterCardRoute');

export interface CharacterCoverRouteArgs {
  readonly characterId: number;
}
export const CharacterCoverRoute = route<CharacterCoverRouteArgs>('CharacterCoverRoute');

export interface CharacterCoverSettingRouteArgs {
  readonly characterId: number;
  /**
   * The key must be there even if the character has no cover: the caller then writes
   * `currentCoverImage: undefined`, and can't forget it unnoticed.
   */
  readonly currentCoverImage: string | undefined;
}
export const CharacterCoverSettingRoute = route<CharacterCoverSettingRouteArgs>(
  'CharacterCoverSettingRoute',
);

export interface CharacterDetailRouteArgs {
  readonly characterId: number;
  /**
   * May be left out here, unlike in `CharacterCardRouteArgs`. The page then gets `undefined`, not
   * `false`.
   */
  readonly isMe?: boolean;
  readonly showSendMessageButton: boolean;
  readonly fromWhere: Place;
}
export const CharacterDetailRoute = route<CharacterDetailRouteArgs>('CharacterDetailRoute');

export interface CharacterEditRouteArgs {
  readonly characterId: number;
}
export const CharacterEditRoute = route<CharacterEditRouteArgs>('CharacterEditRoute');

export const CharacterListRoute = constant('CharacterListRoute');

export interface CharacterNameRouteArgs {
  readonly characterId: number;
}
export const CharacterNameRoute = route<CharacterNameRouteArgs>('CharacterNameRoute');

export interface CharacterPublishSettingsEditRouteArgs {
  readonly characterId: number;
}
export const CharacterPublishSettingsEditRoute = route<CharacterPublishSettingsEditRouteArgs>(
  'CharacterPublishSettingsEditRoute',
);

export interface CharacterPublishSettingsRouteArgs {
  readonly characterId: number;
}
export const CharacterPublishSettingsRoute = route<CharacterPublishSettingsRouteArgs>(
  'CharacterPublishSettingsRoute',
);
export const CharacterRouterRoute = constant('CharacterRouterRoute');

export interface CharacterSettingDetailRouteArgs {
  readonly characterId: number;
}
export const CharacterSettingDetailRoute = route<CharacterSettingDetailRouteArgs>(
  'CharacterSettingDetailRoute',
);
export const ChatCharacterSearchRoute = constant('ChatCharacterSearchRoute');
export const ChatRoomListRoute = constant('ChatRoomListRoute');

export interface ChatRoomRouteArgs {
  /**
   * Rooms have string ids, characters numeric ones; `ChatRoomSettingRouteArgs` carries both.
   */
  readonly roomId: string;
  readonly roomTitle: string;
}
export const ChatRoomRoute = route<ChatRoomRouteArgs>('ChatRoomRoute');

export interface ChatRoomSettingRouteArgs {
  readonly roomId: string;
  /**
   * The title as the caller knew it when opening the screen. Renaming the room later doesn't
   * change the args.
   */
  readonly roomTitle: string;
  readonly characterId: number;
  readonly isMe: boolean;
}
export const ChatRoomSettingRoute = route<ChatRoomSettingRouteArgs>('ChatRoomSettingRoute');
export const ChatRouterRoute = constant('ChatRouterRoute');
export const ChatStartRoute = constant('ChatStartRoute');
export const CollectionRoute = constant('CollectionRoute');
export const CommentSettingsRoute = constant('CommentSettingsRoute');
export const ConnectWithXRoute = constant('ConnectWithXRoute');

export interface ContestPostRouteArgs {
  readonly contestId: string;
  /**
   * Typed `ContestPlace`, not the `Place` that the character and post routes take.
   */
  readonly place: ContestPlace;
  readonly index: number;
}
export const ContestPostRoute = route<ContestPostRouteArgs>('ContestPostRoute');

export interface CreatePostCollectionRouteArgs {
  readonly pictureId?: string;
}
/**
 * The id is optional, so the route can be made with no argument at all:
 * `CreatePostCollectionRoute()` has `{}` as its args.
 */
export const CreatePostCollectionRoute = routeWithDefaults<CreatePostCollectionRouteArgs>(
  'CreatePostCollectionRoute',
);
export const DarkModeOnboardingRoute = constant('DarkModeOnboardingRoute');
export const DarkModeSwitchRoute = constant('DarkModeSwitchRoute');
export const DebugRoute = constant('DebugRoute');

export interface DeleteAccountRouteArgs {
  readonly email: string;
}
export const DeleteAccountRoute = route<DeleteAccountRouteArgs>('DeleteAccountRoute');

export interface EditPostCollectionRouteArgs {
  /**
   * The whole collection, where `PostCollectionDetailsRouteArgs` asks only for an id, so the
   * caller must already have it at hand.
   */
  readonly postCollection: PostCollection;
}
export const EditPostCollectionRoute =
  route<EditPostCollectionRouteArgs>('EditPostCollectionRoute');

/**
 * All four are plain strings, so a profile without a bio or link has to pass an empty string:
 * `undefined` doesn't fit the type.
 */
export interface EditProfileRouteArgs {
  readonly username: string;
  readonly name: string;
  readonly bio: string;
  readonly link: string;
}
export const EditProfileRoute = route<EditProfileRouteArgs>('EditProfileRoute');

export interface EditRouteArgs {
  /**
   * `FirstPostRoute`, `PostSettingsRoute` and `PreviewPictureRoute` hand over a picture under this
   * same prop name.
   */
  readonly dto: GeneratedImage;
}
export const EditRoute = route<EditRouteArgs>('EditRoute');

export interface ErrorRouteArgs {
  readonly statusCode: number;
  readonly errorType: AppErrorType;
}
export const ErrorRoute = route<ErrorRouteArgs>('ErrorRoute');
export const ExplainLevelRoute = constant('ExplainLevelRoute');
export const FaqRoute = constant('FaqRoute');
export const FeedbackRoute = constant('FeedbackRoute');
export const FilterSettingsRoute = constant('FilterSettingsRoute');

export interface FirstPostRouteArgs {
  readonly dto: GeneratedImage;
  /**
   * Both missions have to be mentioned, if only as `undefined`, so that a caller who has one
   * doesn't drop it silently.
   */
  readonly mission: Mission | undefined;
  readonly inviteMission: InviteMission | undefined;
}
export const FirstPostRoute = route<FirstPostRouteArgs>('FirstPostRoute');
export const FollowRequestsRoute = constant('FollowRequestsRoute');

export interface FolloweeRouteArgs {
  readonly username: string;
}
export const FolloweeRoute = route<FolloweeRouteArgs>('FolloweeRoute');

/**
 * Has the same shape as `FolloweeRouteArgs`, so the compiler can't notice when the two routes are
 * mixed up: only the route's name tells them apart.
 */
export interface FollowerRouteArgs {
  readonly username: string;
}
export const FollowerRoute = route<FollowerRouteArgs>('FollowerRoute');
export const GenerateHistoryRoute = constant('GenerateHistoryRoute');
export const GenerateHistoryRouterRoute = constant('GenerateHistoryRouterRoute');
export const GeneratePictureFromThemeRoute = constant('GeneratePictureFromThemeRoute');
export const GenerateRoute = constant('GenerateRoute');
export const GenerateRouterRoute = constant('GenerateRouterRoute');

export interface HalloweenHelpRouteArgs {
  readonly contestData: ContestData;
}
/** The rules of any contest, despite the name. */
export const HalloweenHelpRoute = route<HalloweenHelpRouteArgs>('HalloweenHelpRoute');

/**
 * Same shape as the args of the help page, so the contest that one page was given can be passed on
 * to the other.
 */
export interface HalloweenRouteArgs {
  readonly contestData: ContestData;
}
/** The page of any contest, despite the name. */
export const HalloweenRoute = route<HalloweenRouteArgs>('HalloweenRoute');

export interface HashtagDetailsRouteArgs {
  readonly hashtagName: string;
}
export const HashtagDetailsRoute = route<HashtagDetailsRouteArgs>('HashtagDetailsRoute');
export const HistoryRoute = constant('HistoryRoute');
export const HomeRoute = constant('HomeRoute');
/**
 * A screen of its own beside `HomeRoute`. The two names differ by one word, and neither stands in
 * for the other.
 */
export const HomeRouterRoute = constant('HomeRouterRoute');

/**
 * Two independent flags: the type allows all four combinations, and both have to be stated.
 */
export interface I2cSourceUploadRouteArgs {
  readonly isBeforeSignup: boolean;
  readonly isEditingCharacter: boolean;
}
export const I2cSourceUploadRoute = route<I2cSourceUploadRouteArgs>('I2cSourceUploadRoute');
/**
 * The args are the feature's own input type, so a field added there can be passed here at once. It
 * has to stay optional, as the route may be made without args.
 */
export const I2iGenerateRoute = routeWithDefaults<I2iInitialInput>('I2iGenerateRoute');
export const InviteCampaignRoute = constant('InviteCampaignRoute');
export const InvitedCollectionListRoute = constant('InvitedCollectionListRoute');
export const ItemBagRoute = constant('ItemBagRoute');
export const LeagueHelpRoute = constant('LeagueHelpRoute');

export interface LikedPostsRouteArgs {
  readonly postCollectionId?: string;
}
export const LikedPostsRoute = routeWithDefaults<LikedPostsRouteArgs>('LikedPostsRoute');

export interface LogInRouteArgs {
  readonly isSignup: boolean;
}
export const LogInRoute = route<LogInRouteArgs>('LogInRoute');

/**
 * Both languages travel with the route, and nothing here chooses between them.
 */
export interface MaintenanceRouteArgs {
  readonly textJa: string;
  readonly textEn: string;
}
export const MaintenanceRoute = route<MaintenanceRouteArgs>('MaintenanceRoute');
export const MentionSettingsRoute = constant('MentionSettingsRoute');
export const MissionListRoute = constant('MissionListRoute');
export const MyProfileRoute = constant('MyProfileRoute');
export const NewMyUserRouteRoute = constant('NewMyUserRouteRoute');
/**
 * One letter away from `NewMyUserRouteRoute` above. Both are valid names, so a slip between them
 * compiles.
 */
export const NewMyUserRouterRoute = constant('NewMyUserRouterRoute');

export interface NotificationPermissionRouteArgs {
  readonly isLaunch?: boolean;
}
export const NotificationPermissionRoute = routeWithDefaults<NotificationPermissionRouteArgs>(
  'NotificationPermissionRoute',
);
export const NotificationRoute = constant('NotificationRoute');
export const NsfwPostsRoute = constant('NsfwPostsRoute');

export interface OfficialNotificationDetailRouteArgs {
  readonly officialNotification: OfficialNotification;
}
export const OfficialNotificationDetailRoute = route<OfficialNotificationDetailRouteArgs>(
  'OfficialNotificationDetailRoute',
);
export const OnboardingRoute = constant('OnboardingRoute');
export const OverlayRootRoute = constant('OverlayRootRoute');
export const PersonalInfoRoute = constant('PersonalInfoRoute');

export interface PostCollectionCollectorListRouteArgs {
  readonly postCollection: PostCollection;
}
export const PostCollectionCollectorListRoute = route<PostCollectionCollectorListRouteArgs>(
  'PostCollectionCollectorListRoute',
);

export interface PostCollectionDetailsRouteArgs {
  readonly postCollectionId: string;
  /**
   * Independent of `isInvited`: the type accepts either one without the other, and neither is
   * needed to open a collection.
   */
  readonly invitationLinkId?: string;
  readonly isInvited?: boolean;
}
export const PostCollectionDetailsRoute = route<PostCollectionDetailsRouteArgs>(
  'PostCollectionDetailsRoute',
);
export const PostFromHistoryRoute = constant('PostFromHistoryRoute');

export interface PostReestablishRouteArgs {
  readonly post: Post;
  readonly promptStatus: number;
}
export const PostReestablishRoute = route<PostReestablishRouteArgs>('PostReestablishRoute');

export interface PostRouteArgs {
  readonly initialPost: Post;
  readonly heroTag: string;
  readonly postCollectionId?: string;
  /**
   * Optional here, though the character routes insist on a place.
   */
  readonly place?: Place;
  /**
   * Nothing here checks that `initialPost` is among these posts.
   */
  readonly swipePosts?: readonly Post[];
}
export const PostRoute = route<PostRouteArgs>('PostRoute');

export interface PostSettingsRouteArgs {
  readonly dto: GeneratedImage;
  readonly initialPublicationRange?: PromptPublicationRange;
}
export const PostSettingsRoute = route<PostSettingsRouteArgs>('PostSettingsRoute');

export interface PreviewPictureRouteArgs {
  readonly initialState: GeneratePictureState;
  readonly dto: GeneratedImage;
  readonly isHistory: boolean;
  /**
   * The name of a route, not a route: compare it with `SomeRoute.name`. A caller without a source
   * passes `undefined` explicitly.
   */
  readonly sourceRouteName: RouteName | undefined;
}
export const PreviewPictureRoute = route<PreviewPictureRouteArgs>('PreviewPictureRoute');
export const PrivacyRoute = constant('PrivacyRoute');

export interface QRRouteArgs {
  readonly username: string;
}
export const QRRoute = route<QRRouteArgs>('QRRoute');

export interface QuoteExampleRouteArgs {
  readonly currentSelectedQuote: string;
  /**
   * A list in spite of the singular name, and empty rather than left out if there are no others.
   */
  readonly otherSelectedQuote: readonly string[];
}
export const QuoteExampleRoute = route<QuoteExampleRouteArgs>('QuoteExampleRoute');

export interface RankingRouteArgs {
  readonly defaultLeagueId: number;
}
export const RankingRoute = route<RankingRouteArgs>('RankingRoute');

export interface ResetPasswordRouteArgs {
  readonly token: string;
}
export const ResetPasswordRoute = route<ResetPasswordRouteArgs>('ResetPasswordRoute');

export interface RestrictNotificationRouteArgs {
  /**
   * Asks for just the two fields, so a caller can pass a full `NormalNotification` or a small
   * object with only these.
   */
  readonly normalNotification: Pick<NormalNotification, 'time' | 'banFreezeCause'>;
}
export const RestrictNotificationRoute = route<RestrictNotificationRouteArgs>(
  'RestrictNotificationRoute',
);

export interface RewardRouteArgs {
  /**
   * The page gets the caller's own array, not a copy; `readonly` keeps it from being changed
   * through this type.
   */
  readonly catalog: readonly LevelReward[];
}
export const RewardRoute = route<RewardRouteArgs>('RewardRoute');

export interface RouteContainerArgs {
  readonly isLaunch?: boolean;
}
/**
 * The one route whose name doesn't end in `Route`. The string still equals the export's name.
 */
export const RouteContainer = routeWithDefaults<RouteContainerArgs>('RouteContainer');
export const SearchResultRoute = constant('SearchResultRoute');
export const SearchResultUserListRoute = constant('SearchResultUserListRoute');
export const SearchTopRoute = constant('SearchTopRoute');
export const SendObjectionRoute = constant('SendObjectionRoute');
export const SendPasswordResetEmailRoute = constant('SendPasswordResetEmailRoute');
export const SettingsRoute = constant('SettingsRoute');
export const SignUpRoute = constant('SignUpRoute');
export const T2iGenerateRoute = routeWithDefaults<T2iInitialInput>('T2iGenerateRoute');

export interface ThemeDetailRouteArgs {
  readonly themeId: string;
}
export const ThemeDetailRoute = route<ThemeDetailRouteArgs>('ThemeDetailRoute');

export interface ThemeGenerateRouteArgs {
  readonly themeId: string;
  readonly category: string;
  readonly themeName: string;
  /**
   * Left out, the page starts without answers from the caller; the other three fields are always
   * needed.
   */
  readonly initialAnswer?: readonly ThemeInputData[];
}
export const ThemeGenerateRoute = route<ThemeGenerateRouteArgs>('ThemeGenerateRoute');
export const ThemeListRoute = constant('ThemeListRoute');
export const ThemeSavedRoute = constant('ThemeSavedRoute');

export interface ThemeSearchRouteArgs {
  readonly query: string;
}
export const ThemeSearchRoute = route<ThemeSearchRouteArgs>('ThemeSearchRoute');

export interface UserRouteRouteArgs {
  readonly username: string;
}
/**
 * The doubled word belongs to the name. The interface adds `Args` to the full route name as
 * elsewhere, which gives `UserRouteRouteArgs`.
 */
export const UserRouteRoute = route<UserRouteRouteArgs>('UserRouteRoute');

export interface V3CharacterGenerateRouteArgs {
  readonly beforeUserRegistrationComplete: boolean;
  /**
   * Starting without a source character has to be said with an explicit `undefined`, here and in
   * the preview's args.
   */
  readonly sourceCharacter: CharacterDetail | undefined;
  readonly initialStandingS3: string | undefined;
}
export const V3CharacterGenerateRoute = route<V3CharacterGenerateRouteArgs>(
  'V3CharacterGenerateRoute',
);

export interface V3CharacterPreviewRouteArgs {
  readonly design: Design;
  readonly sourceCharacter: CharacterDetail | undefined;
}
export const V3CharacterPreviewRoute =
  route<V3CharacterPreviewRouteArgs>('V3CharacterPreviewRoute');

/**
 * Runs once for each constant, so every opening of such a screen shares one route object and one
 * empty `args`. Neither may be changed in place.
 */
function constant(name: RouteName): AppRoute<object> {
  return { name, args: {} };
}

/**
 * `Args` has to be written out at each use, since the name gives the compiler nothing to infer it
 * from. The returned function stores the args without reading or copying them, which is also why
 * the test can call it with an empty object.
 */
function route<Args extends object>(name: RouteName): (args: Args) => AppRoute<Args> {
  return (args) => ({ name, args });
}

/**
 * Only for args whose fields are all optional. The cast hides a required field from the compiler:
 * `LikedPostsRoute()` would still compile, and the page would miss the prop.
 */
function routeWithDefaults<Args extends object>(name: RouteName): (args?: Args) => AppRoute<Args> {
  // Fills in for args that are missing as a whole, not for single fields: `{ isLaunch: undefined
  // }` goes through as it is. Defaults for the fields are up to the page.
  return (args) => ({ name, args: args ?? ({} as Args) });
}
