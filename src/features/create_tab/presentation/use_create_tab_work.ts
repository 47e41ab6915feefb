import { initializeAppPermissions } from '@/features/auth/presentation/initialize_app_permissions';
import { chatRoomsProvider } from '@/features/chat/state/chat_rooms_state';
import { dailyBonusCheck } from '@/features/daily_bonus/presentation/daily_bonus_check';
import { checkResourceRecovery } from '@/features/gen_common/presentation/resource_recovery/check_resource_recovery';
import { timelinePostsProvider } from '@/features/post/state/home_feeds';
import { optionalUuid } from '@/features/profile/data/profile_requests';
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { type BuildContext, useBuildContext } from '@/router';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { selectedTabNameProvider } from '@/shared/presentation/navigation/tab_state';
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
    welcome(context, ref);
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

/** Runs once after each sign-in. */
function welcome(context: BuildContext, ref: Ref): void {
  if (!AuthPrefsDataSource.shouldInitializePermissions(ref)) return;
  initializeAppPermissions(context, ref).catch((error) => recordFailure(ref, error));
  ref.read(amplitudeServiceProvider).logEvent('viewTopPage');
  AuthPrefsDataSource.setShouldInitializePermissions(ref, false);
}

async function reloadReviewersTimeline(ref: Ref): Promise<void> {
  const uuid = await optionalUuid(ref);
  if (uuid !== undefined && isReviewer(ref, uuid)) ref.invalidate(timelinePostsProvider);
}
