/*
 * Shows three lists of what a person has made below a tab bar, and refetches the visible one on
 * request. A single table pairs each tab's label and icon with its list and its refresh; the bar,
 * the pages and the refresh all follow its order. List and refresh get the same owner and must
 * choose the same provider from it, or a refresh would reload something that isn't on screen.
 */
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { SquaresFourIcon } from '@phosphor-icons/react/dist/csr/SquaresFour';
import type { ReactNode } from 'react';
import { UserGenThemeList } from '@/features/gen_theme/presentation/lists/user_gen_theme_list';
import { userGenThemesProvider } from '@/features/gen_theme/state/theme_lists';
import { PostGrid } from '@/features/post/presentation/lists/post_grid';
import { userPostsProvider } from '@/features/post/state/user_posts';
import { PostCollectionList } from '@/features/post_collection/presentation/lists/post_collection_list';
import { postCollectionsProvider } from '@/features/post_collection/state/post_collections';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { WithIconTab } from '@/shared/presentation/with_icon_tab';
import type { Ref } from '@/state';

/** The person whose profile it is. */
interface Owner {
  readonly username: string;
  readonly isMe: boolean;
}

interface ProfileTab {
  /** The key of the label. */
  readonly label: 'posts' | 'theme' | 'collection';
  readonly icon: ReactNode;
  /**
   * Capitalized because JSX takes a lower-case tag for a built-in element.
   */
  readonly List: (owner: Owner) => ReactNode;
  readonly refresh: (ref: Ref, owner: Owner) => Promise<unknown>;
}

/**
 * The position counts: `tabs.index` 0 refreshes the posts, 1 the themes and 2 the collections. The
 * table stays outside the component, since list functions created anew on each render would make
 * React remount the lists and lose their state.
 */
const profileTabs: readonly ProfileTab[] = [
  {
    label: 'posts',
    icon: <SquaresFourIcon weight="fill" />,
    List: UserPosts,
    refresh: (ref, { username }) => ref.notifier(userPostsProvider(username)).refresh(),
  },
  {
    label: 'theme',
    icon: <PaletteIcon weight="fill" />,
    List: UserGenThemeList,
    refresh: (ref, { username }) => ref.notifier(userGenThemesProvider(username)).refresh(),
  },
  {
    label: 'collection',
    icon: <ImagesIcon weight="fill" />,
    // Has to name the owner just as the refresh below does.
    List: (owner) => <PostCollectionList username={nameUnlessMe(owner)} />,
    refresh: (ref, owner) => ref.notifier(postCollectionsProvider(nameUnlessMe(owner))).refresh(),
  },
];

/**
 * The limit itself still counts as a phone: a width of 500 gives low tabs, 501 tall ones.
 */
const widestPhone = 500;

/** What somebody has made, below tabs that stay visible when the header scrolls away. */
export function ProfileTabs({ tabs, ...owner }: Owner & { readonly tabs: AppTabs }) {
  const l10n = useL10n();
  const isTall = useBuildContext().size.width > widestPhone;
  return (
    <>
      <AppTabBar tabs={tabs} label={l10n.profile}>
        {profileTabs.map(({ label, icon }) => (
          <WithIconTab key={label} icon={icon} text={l10n[label]} isTall={isTall} />
        ))}
      </AppTabBar>
      <AppTabPages tabs={tabs}>
        {profileTabs.map(({ label, List }) => (
          <List key={label} {...owner} />
        ))}
      </AppTabPages>
    </>
  );
}

/** Refetches the list of the visible tab. */
export async function refreshProfileTab(ref: Ref, tabs: AppTabs, owner: Owner): Promise<void> {
  // An index outside the table finds no row, and the call then ends without a request.
  await profileTabs[tabs.index]?.refresh(ref, owner);
}

function UserPosts({ username, isMe }: Owner) {
  // Owner and visitors read the same feed; only `place` tells the grid whose page it is on.
  return <PostGrid feed={userPostsProvider(username)} place={isMe ? 'myPage' : 'userPage'} />;
}

/**
 * One's own collections are looked up under undefined, not under the user name, so the same
 * person's collections have a different key on their own page than on the page others see.
 */
function nameUnlessMe({ username, isMe }: Owner): string | undefined {
  return isMe ? undefined : username;
}
