/*
 * Picks the localized title of a quest by its kind, filling in the target count or the level where
 * the text needs one.
 */
import type { L10n } from '@/gen_l10n/l10n';
import type { Mission } from './mission';

export function missionTitle({ missionType, targetTimes, level }: Mission, l10n: L10n): string {
  // There is no default case, so under strict checks a new `MissionType` without a title fails to
  // compile.
  switch (missionType) {
    case 'themeGen':
      return l10n.generateIllustrationsWithThemeFeature(targetTimes);
    case 'level':
      // `level` is optional in a `Mission`; without it the title shows 0.
      return l10n.levelUpAchieved(level ?? 0);
    case 'login':
      return l10n.continuousLoginAchievement(targetTimes);
    case 'editProfile':
      return l10n.questEditProfile;
    case 'follow':
      return l10n.followTargetUsers(targetTimes);
    case 'like':
      return l10n.likePostsTargetTimes(targetTimes);
    case 'secondAvatar':
      return l10n.createSecondChild;
    case 'post':
      return l10n.postIllustrations(targetTimes);
    case 'chat':
      return l10n.chatTargetTimes(targetTimes);
  }
}
