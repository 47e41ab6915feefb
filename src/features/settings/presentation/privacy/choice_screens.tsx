/*
 * Defines the pages for single privacy settings. Each one only supplies a title, a field name and
 * the allowed values with their texts; PrivacyChoice does the loading, the display and the saving.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { PrivacyChoice } from './privacy_choice';

/**
 * The field name in setting fixes the type of the values, so a value that PrivacySettings does not
 * allow for contentFilter fails to compile.
 */
export function FilterSettingsScreen() {
  const l10n = useL10n();
  return (
    <PrivacyChoice
      title={l10n.filterSettings}
      setting="contentFilter"
      choices={[
        ['SAFETY_ONLY', l10n.enableFilter],
        ['ALL', l10n.disableFilter],
      ]}
    />
  );
}

export function CommentSettingsScreen() {
  const l10n = useL10n();
  return (
    <PrivacyChoice
      title={l10n.commentPermission}
      setting="commentPrivacy"
      choices={[
        ['PUBLIC', l10n.permitComment],
        ['FOLLOWING_ONLY', l10n.permitCommentOnlyForFollowings],
        ['PRIVATE', l10n.doNotPermitComment],
      ]}
    />
  );
}

export function MentionSettingsScreen() {
  const l10n = useL10n();
  return (
    <PrivacyChoice
      title={l10n.mentionPermission}
      setting="mentionPrivacy"
      choices={[
        ['PUBLIC', l10n.all],
        ['FOLLOWING_ONLY', l10n.following],
        ['PRIVATE', l10n.none],
      ]}
    />
  );
}

/**
 * The values are real booleans here. PrivacyChoice compares with ===, so the string 'false' would
 * never match the stored setting.
 */
export function AccountPrivacySettingsScreen() {
  const l10n = useL10n();
  return (
    <PrivacyChoice
      title={l10n.accountPrivacy}
      setting="isPrivate"
      choices={[
        [false, l10n.setAccountPublic],
        [true, l10n.setAccountPrivate],
      ]}
      explanation={l10n.accountPrivacySettingExplanation}
    />
  );
}
