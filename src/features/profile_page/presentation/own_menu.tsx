/*
 * Builds the entries of the person's own menu and opens them in a bottom sheet. Each entry starts
 * with an icon, a label and a route; at the end the route is replaced by a tap handler that pushes
 * it on the given context. Without a user name, the achievements and the QR code are left out.
 */
import { BackpackIcon } from '@phosphor-icons/react/dist/csr/Backpack';
import { ClockCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ClockCounterClockwise';
import { GearSixIcon } from '@phosphor-icons/react/dist/csr/GearSix';
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { QrCodeIcon } from '@phosphor-icons/react/dist/csr/QrCode';
import { TrophyIcon } from '@phosphor-icons/react/dist/csr/Trophy';
import { UserPlusIcon } from '@phosphor-icons/react/dist/csr/UserPlus';
import type { BuildContext } from '@/router';
import {
  AchievementRoute,
  CollectionRoute,
  HistoryRoute,
  InviteCampaignRoute,
  ItemBagRoute,
  LikedPostsRoute,
  QRRoute,
  SettingsRoute,
} from '@/router/routes';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';

/** The menu of one's own page, with links to everything else that belongs to the person. */
export function showOwnMenu(context: BuildContext, username: string): void {
  const { l10n } = context;
  // Both cards show the profile, so they are hidden until it is loaded.
  const onceLoaded = <T,>(entry: T) => (username === '' ? [] : [entry]);
  // Spreading an empty array adds nothing, so 6 of the 8 entries remain, in the same order, while
  // the user name is missing.
  const entries = [
    ...onceLoaded({ icon: <TrophyIcon />, label: l10n.achievement, route: AchievementRoute }),
    { icon: <BackpackIcon />, label: l10n.itemBag, route: ItemBagRoute },
    { icon: <HeartStraightIcon />, label: l10n.likedPosts, route: LikedPostsRoute() },
    { icon: <ImagesIcon />, label: l10n.collection, route: CollectionRoute },
    { icon: <ClockCounterClockwiseIcon />, label: l10n.history, route: HistoryRoute },
    ...onceLoaded({ icon: <QrCodeIcon />, label: l10n.qrCode, route: QRRoute({ username }) }),
    { icon: <UserPlusIcon />, label: l10n.inviteCampaign, route: InviteCampaignRoute },
    { icon: <GearSixIcon />, label: l10n.information, route: SettingsRoute },
  ];
  // `route` is split off so that it isn't passed to the sheet. `void` drops the promise of the
  // push: the handler doesn't wait for the opened page.
  showAppListBottomSheet(
    context,
    entries.map(({ route, ...entry }) => ({ ...entry, onTap: () => void context.push(route) })),
  );
}
