/*
 * Limits a guest's designs by a count and a time kept in the preferences, so the limit outlasts
 * the page.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { parseDate } from '@/shared/utils/dates';
import type { Ref } from '@/state';

const countKey = 'avatarGenerationCount';
const hour = 3_600_000;

/** When a guest who has used up their designs may continue; undefined if they may now. */
export function guestMustWaitUntil(ref: Ref, now: Date): Date | undefined {
  const preferences = ref.read(preferenceProvider);
  const { maxAvatarGenerationCount, avatarHoursThreshold } = ref.read(abTestConfigProvider);
  const last = preferences.getText('lastAvatarGeneratedTime');
  const count = preferences.getInt(countKey) ?? 0;
  if (last === undefined || count < maxAvatarGenerationCount) return undefined;
  const until = new Date(parseDate(last).getTime() + avatarHoursThreshold * hour);
  // With 3 hours from 10:15, somebody at 12:15 waits until 13:15. At 13:15 itself the wait is
  // over, and the count starts again from 0.
  if (now < until) return until;
  void preferences.set(countKey, 0);
  return undefined;
}
