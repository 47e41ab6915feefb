import { BackpackIcon } from '@phosphor-icons/react/dist/csr/Backpack';
import { GearSixIcon } from '@phosphor-icons/react/dist/csr/GearSix';
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import type { BuildContext } from '@/router';
import { ItemBagRoute, LikedPostsRoute, SettingsRoute } from '@/router/routes';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';

/** The ways from the own page to what else is the person's. */
export function showOwnMenu(context: BuildContext): void {
  const { l10n, router } = context;
  const entries = [
    { icon: <BackpackIcon />, label: l10n.itemBag, route: ItemBagRoute },
    { icon: <HeartStraightIcon />, label: l10n.likedPosts, route: LikedPostsRoute() },
    { icon: <GearSixIcon />, label: l10n.information, route: SettingsRoute },
  ];
  showAppListBottomSheet(
    context,
    entries.map(({ route, ...entry }) => ({ ...entry, onTap: () => void router.push(route) })),
  );
}
