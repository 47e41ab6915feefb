/*
 * Renders the signed-in person's own page and decides when their profile is fetched again. The
 * profile lives in a shared notifier that the page watches; the page shows the full content once
 * there is a user name, and before that a placeholder or, after a failed load, an error with a
 * reload button. The hook at the end starts the loads and remembers whether the last one failed.
 * Refreshing the page also reloads the quests, the characters and the list of the visible tab.
 */
import { ListIcon } from '@phosphor-icons/react/dist/csr/List';
import { type Ref as ElementRef, useState } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { OwnCharactersPreview } from '@/features/character_page/presentation/characters_preview';
import { ContestBanner } from '@/features/contest/presentation/contest_banner';
import { NotificationButton } from '@/features/notifications/presentation/notification_button';
import {
  onAddPostStreamProvider,
  onDeletePostStreamProvider,
} from '@/features/post/state/post_bus';
import { editProfile } from '@/features/profile/presentation/edit/edit_profile';
import {
  getMyProfile,
  myProfileNotifierProvider,
  profileRereadProvider,
} from '@/features/profile/state/my_profile';
import { QuestIcon } from '@/features/quest/presentation/quest_icon';
import { QuestPreview } from '@/features/quest/presentation/quest_preview';
import { missionsProvider } from '@/features/quest/state/missions';
import { useBuildContext } from '@/router';
import { PostFromHistoryRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { selectedNextTabStreamProvider } from '@/shared/presentation/navigation/tab_state';
import { useKeep, useProviderRef, useWatch } from '@/state/react';
import { showOwnMenu } from './own_menu';
import { ProfileButton } from './profile_button';
import { ProfileHead, ProfileHeadPlaceholder } from './profile_head';
import { ProfileTabs, refreshProfileTab } from './profile_tabs';

interface Props {
  /** The scrolling element. */
  readonly ref?: ElementRef<HTMLDivElement>;
}

/** The signed-in person's own page. */
export function OwnProfile({ ref: scroller }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const tabs = useAppTabs();
  const user = useWatch(myProfileNotifierProvider);
  const { hasFailed, load } = useProfileLoading();
  const { isQuestOpen } = useWatch(abTestConfigProvider);
  // Stays true when a refetch fails, because the notifier replaces its state only after a
  // successful read. The error therefore shows only when there is no profile to show instead.
  const isLoaded = user.username !== '';
  // The tabs and their refresh get the same owner, so that the refetched list is the one on
  // screen.
  const owner = { username: user.username, isMe: true };
  // On a refresh, the parts run side by side and the page waits for all of them. The tab's list is
  // looked up by user name, so it is skipped until the profile is loaded; the `false` left in its
  // place is something that `Promise.all` accepts.
  return (
    <AppPage
      ref={scroller}
      onRefresh={() =>
        Promise.all([
          load(),
          ref.invalidate(missionsProvider),
          ref.notifier(charactersProvider).load(),
          isLoaded && refreshProfileTab(ref, tabs, owner),
        ])
      }
      floating={isQuestOpen && <QuestIcon />}
      head={
        <AppBar
          title={isLoaded ? user.username : l10n.myPage}
          actions={
            <>
              <NotificationButton />
              <AppIconButton
                icon={<ListIcon weight="bold" />}
                label={l10n.menu}
                onPressed={() => showOwnMenu(context, user.username)}
              />
            </>
          }
        />
      }
    >
      {isLoaded && (
        <>
          <ProfileHead
            user={user}
            isMe
            buttons={
              <>
                <ProfileButton
                  text={l10n.editProfile}
                  onPressed={() => void editProfile(context, ref)}
                />
                <ProfileButton
                  text={l10n.postFromHistory}
                  onPressed={() => void context.push(PostFromHistoryRoute)}
                />
              </>
            }
          />
          <OwnCharactersPreview />
          {isQuestOpen && <QuestPreview />}
          <ContestBanner />
          <ProfileTabs tabs={tabs} {...owner} />
        </>
      )}
      {!isLoaded && !hasFailed && <ProfileHeadPlaceholder />}
      {!isLoaded && hasFailed && <AppErrorReloadWidget onReload={load} />}
    </AppPage>
  );
}

/** Refetches the profile when the page opens or its tab is shown, and when one's posts change. */
function useProfileLoading() {
  const ref = useProviderRef();
  // Set only by the loads of this hook. A background refresh swallows its failure and leaves this
  // as it is.
  const [hasFailed, setFailed] = useState(false);
  const load = async () => {
    // Both outcomes become a boolean, so a failed fetch doesn't make `load` reject. That is why
    // the callers below can drop its promise, and why it can't make the page's refresh fail.
    const isIn = await getMyProfile(ref).then(
      () => true,
      () => false,
    );
    setFailed(!isIn);
  };
  // Runs even if the profile is already there: the old one stays visible until the new one
  // arrives.
  useOnMount(() => void load());
  useKeep(profileRereadProvider);
  // The post count is part of the profile, so adding or deleting a post makes the loaded one out
  // of date.
  useStream(onAddPostStreamProvider, () => void load());
  useStream(onDeletePostStreamProvider, () => void load());
  // Covers a return to the tab while the page has stayed mounted, when the load on mount doesn't
  // run again.
  useStream(selectedNextTabStreamProvider, (tab) => {
    if (tab !== 'NewMyUserRouterRoute') return;
    void load();
    // Actions in other tabs may have advanced a quest.
    ref.invalidate(missionsProvider);
  });
  return { hasFailed, load };
}
