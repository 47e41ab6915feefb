/*
 * Shows the page of the user named in the route, and decides from two facts what appears below the
 * app bar: the state of the account and whether the profile is hidden from the viewer. The account
 * is watched, so a change to it redraws the head, the tabs and the notices together. Pulling to
 * refresh fetches the profile and, where the tabs are shown, the current tab's content.
 */
import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import { ProhibitIcon } from '@phosphor-icons/react/dist/csr/Prohibit';
import { usersCharactersProvider } from '@/features/character/state/users_characters';
import { UsersCharactersPreview } from '@/features/character_page/presentation/characters_preview';
import { whyHidden } from '@/features/profile/domain/relation';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { askAndUnblock } from '@/features/profile/presentation/ask_and_unblock';
import { FollowButton } from '@/features/profile/presentation/follow_button';
import { useMyUsername } from '@/features/profile/presentation/use_my_username';
import { accountProvider, getProfile } from '@/features/profile/state/accounts';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { useProviderRef, useWatch } from '@/state/react';
import { ProfileButton } from './profile_button';
import { ProfileHead, ProfileHeadPlaceholder } from './profile_head';
import { ProfileTabs, refreshProfileTab } from './profile_tabs';
import { UserMenuButton } from './user_menu_button';

/** Somebody's public page. */
export function UserPageScreen({ username }: { readonly username: string }) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const tabs = useAppTabs();
  const account = useWatch(accountProvider(username));
  const isMe = useMyUsername() === username;
  const owner = { username, isMe };
  // A loaded answer can be the string `unknown` instead of a profile. `user` is then undefined,
  // just as it is while loading, so the branches below look at `account.value` again to tell the
  // two apart.
  const user = account.value === 'unknown' ? undefined : account.value;
  // One's own page is never treated as hidden. `hidden` is also undefined while there is no
  // profile, which is why the tabs test `user` too, whereas the characters preview appears early
  // with `hasProfile` false.
  const hidden = user && !isMe ? whyHidden(user) : undefined;

  // The page shows a failure itself, or keeps showing the loaded profile.
  const reload = () => {
    // The characters have a provider of their own, so fetching the profile alone would leave them
    // as they were.
    ref.invalidate(usersCharactersProvider(username));
    return getProfile(ref, username).catch(() => {});
  };
  // Both parts run at once. Without a visible profile the second is just a falsy value, which
  // `Promise.all` accepts as already done, so no tab is refreshed that isn't on screen.
  const refresh = () =>
    Promise.all([reload(), user && !hidden && refreshProfileTab(ref, tabs, owner)]);

  // The error widget and the placeholder both require `account.value` to be undefined. An error
  // that still carries a value therefore leaves the content in place.
  return (
    <AppPage
      onRefresh={refresh}
      head={
        <AppBar title={username} actions={user && <UserMenuButton user={user} isMe={isMe} />} />
      }
    >
      {user && (
        <ProfileHead user={user} isMe={isMe} buttons={!isMe && <RelationButton user={user} />} />
      )}
      {!hidden && <UsersCharactersPreview {...owner} hasProfile={user !== undefined} />}
      {user && !hidden && <ProfileTabs tabs={tabs} {...owner} />}
      {hidden === 'blocking' && <EmptyNotice icon={<ProhibitIcon />} text={l10n.blocking} />}
      {hidden === 'private' && (
        <EmptyNotice icon={<LockSimpleIcon />} text={l10n.noPublicPostBecauseAccountIsPrivate} />
      )}
      {account.value === 'unknown' && (
        <EmptyNotice icon={<MagnifyingGlassIcon />} text={l10n.noSearchResult} />
      )}
      {account.value === undefined &&
        (account.kind === 'error' ? (
          <AppErrorReloadWidget onReload={reload} />
        ) : (
          <ProfileHeadPlaceholder />
        ))}
    </AppPage>
  );
}

/**
 * Takes the follow button's place while the viewer blocks this user, so unblocking has to come
 * before following.
 */
function RelationButton({ user }: { readonly user: UserDto }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  if (!user.isBlocking) return <FollowButton {...user} isLarge />;
  return (
    <ProfileButton
      text={l10n.unblock}
      onPressed={() => askAndUnblock(context, ref, user.username)}
    />
  );
}
