/*
 * Lists the privacy settings in two groups, posts and account, and opens the page of the tapped
 * one. Two of the rows depend on flags in the config.
 */
import { type AppRoute, useBuildContext } from '@/router';
import {
  AccountPrivacySettingsRoute,
  BlockUserRoute,
  CommentSettingsRoute,
  FilterSettingsRoute,
  MentionSettingsRoute,
} from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { SettingsListItem } from '@/shared/presentation/settings_list_item';
import { useWatch } from '@/state/react';
import { SettingsPage } from '../settings_page';
import { SettingsSection } from '../settings_section';

export function PrivacyScreen() {
  const l10n = useL10n();
  const { router } = useBuildContext();
  // Both flags are watched, so the mention row and the account privacy row come and go with the
  // config while the screen is open. A flag of false renders nothing in that place.
  const { isMentionReleased, isPrivateAccountAvailable } = useWatch(abTestConfigProvider);
  // This is a plain function that returns an element, not a component, so it must not call hooks.
  // The void drops the promise of push, which nothing here waits for.
  const row = (title: string, route: AppRoute) => (
    <SettingsListItem title={title} onTap={() => void router.push(route)} />
  );
  return (
    <SettingsPage title={l10n.privacy}>
      <SettingsSection title={l10n.posts}>
        {row(l10n.filterSettings, FilterSettingsRoute)}
        {row(l10n.commentPermission, CommentSettingsRoute)}
        {isMentionReleased && row(l10n.mentionPermission, MentionSettingsRoute)}
      </SettingsSection>
      <SettingsSection title={l10n.account}>
        {isPrivateAccountAvailable && row(l10n.accountPrivacy, AccountPrivacySettingsRoute)}
        {row(l10n.blockingUser, BlockUserRoute)}
      </SettingsSection>
    </SettingsPage>
  );
}
