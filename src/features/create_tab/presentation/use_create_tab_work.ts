import { initializeAppPermissions } from '@/features/auth/presentation/initialize_app_permissions';
import { chatRoomsProvider } from '@/features/chat/state/chat_rooms_state';
import { dailyBonusCheck } from '@/features/daily_bonus/presentation/daily_bonus_check';
import { checkResourceRecovery } from '@/features/gen_common/presentation/resource_recovery/check_resource_recovery';
import { timelinePostsProvider } from '@/features/post/state/home_feeds';
import { optionalUuid } from '@/features/profile/data/profile_requests';
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { type BuildContext, useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { NetworkException } from '@/shared/network/network_exception';
import { selectedTabNameProvider } from '@/shared/presentation/navigation/tab_state';
import { ShownException } from '@/shared/presentation/use_failure_report';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { recordFailure } from '@/shared/services/record_failure';
import { isReviewer } from '@/shared/utils/is_reviewer';
import type { Ref } from '@/state';
import { useKeep, useListen, useProviderRef } from '@/state/react';

/** The background work of the Create tab: once, and whenever the user returns to it. */
export function useCreateTabWork(): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useOnMount(() => {
    void welcome(context, ref);
    refreshMyProfile(ref);
    void reloadReviewersTimeline(ref);
  });
  // Keeps the rooms loaded: the chat tab's badge and channel need them before the tab is opened.
  useKeep(chatRoomsProvider);
  useListen(selectedTabNameProvider, (name) => {
    if (name !== 'GenerateRouterRoute') return;
    void dailyBonusCheck(context, ref);
    checkResourceRecovery(context, ref).catch((error) => recordFailure(ref, error));
  });
}

/** Whether the service has yet to answer the device's registration for push messages. */
const owesRegistrationKey = 'owesPushRegistration';

/** Runs once after each sign-in. Only the registration is repeated, at each start until its answer. */
async function welcome(context: BuildContext, ref: Ref): Promise<void> {
  const preferences = ref.read(preferenceProvider);
  const isFirstStart = AuthPrefsDataSource.shouldInitializePermissions(ref);
  if (isFirstStart) {
    ref.read(amplitudeServiceProvider).logEvent('viewTopPage');
    void preferences.set(owesRegistrationKey, true);
    AuthPrefsDataSource.setShouldInitializePermissions(ref, false);
  }
  if (!preferences.getBool(owesRegistrationKey)) return;
  try {
    await initializeAppPermissions(context, ref);
  } catch (error) {
    // A refusal is final. Other requests fail, for instance, because the page is being closed.
    const isRefused = error instanceof ShownException || error instanceof NetworkException;
    // Push messaging can be down for many starts: one report is enough.
    if (isFirstStart || isRefused) recordFailure(ref, error);
    if (!isRefused) return;
  }
  // By now, somebody else may have signed in.
  if (context.mounted) void preferences.remove(owesRegistrationKey);
}

async function reloadReviewersTimeline(ref: Ref): Promise<void> {
  const uuid = await optionalUuid(ref);
  if (uuid !== undefined && isReviewer(ref, uuid)) ref.invalidate(timelinePostsProvider);
}
