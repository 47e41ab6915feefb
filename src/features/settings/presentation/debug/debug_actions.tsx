/*
 * Builds the table of actions behind the debug page: opening pages, showing dialogs and changing
 * stored state. Nothing runs while the table is built, as each entry is a function that the page
 * calls on a press. Two small wrappers give the entries a common shape: one pushes a route, the
 * other runs a change and confirms it with a toast. The dialogs are called directly, without the
 * checks that may guard them elsewhere.
 */
import type { RefObject } from 'react';
import { registerPushToken } from '@/features/auth/presentation/initialize_app_permissions';
import { showCharacterGenerateGuideDialog } from '@/features/character_generate/presentation/guide/welcome_dialog';
import { showUserRegisterRecommendDialog } from '@/features/character_generate/presentation/user_register_recommend_dialog';
import { showNurtureExplainDialog } from '@/features/chat/presentation/dialogs/nurture_explain_dialog';
import { RookieBonusDialog } from '@/features/daily_bonus/presentation/rookie_bonus_dialog';
import { showSameDeviceDailyBonusDialog } from '@/features/daily_bonus/presentation/same_device_daily_bonus_dialog';
import { showScopeInformationDialog } from '@/features/gen_common/ai_model/presentation/scope_information_dialog';
import { officialNotificationCheck } from '@/features/notifications/presentation/official_notification_check';
import type { AppRoute, BuildContext } from '@/router';
import {
  CreatePostCollectionRoute,
  DebugRoute,
  MissionListRoute,
  NsfwPostsRoute,
} from '@/router/routes';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { currentCredentialProvider, signedOut } from '@/shared/network/session';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showPIPRoute } from '@/shared/presentation/pip/show_pip_route';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { showAppTutorialCoachMark } from '@/shared/presentation/tutorial/show_app_tutorial_coach_mark';
import {
  appBadgeCounterProvider,
  appNotificationBadgeCountProvider,
} from '@/shared/services/app_badge_counter';
import { deviceIdProvider } from '@/shared/services/device_id_manager';
import { secureStoreProvider } from '@/shared/services/device_providers';
import { globalCacheManager } from '@/shared/services/global_cache_manager';
import type { Ref } from '@/state';

/**
 * Null until the element is mounted, which is why the ref is handed on and not its element.
 */
type Target = RefObject<Element | null>;

/** The rows of the debug page, by section and title. */
export function debugActionsOf(
  context: BuildContext,
  ref: Ref,
  coachMarkTarget: Target,
): Record<string, Record<string, Action>> {
  // Returns a handler and doesn't navigate itself. The promise of the push is dropped, so the row
  // isn't busy while the opened page is shown.
  const open = (route: AppRoute) => () => void context.push(route);
  // Accepts plain and async actions alike, since awaiting a plain value does no harm. If the
  // action throws, the toast is skipped and the error goes on to the caller, so "Done" appears
  // only after a change that went through.
  const change = (action: () => unknown) => async () => {
    await action();
    // The page may have been closed during the await, and then there is no place left for the
    // toast.
    if (context.mounted) showToast(context, ref, 'Done');
  };
  // The outer keys are the sections and the inner ones the titles, so a title has to be unique
  // within its section: a second one would replace the first.
  return {
    Open: {
      'NSFW posts': open(NsfwPostsRoute),
      'Create a collection': open(CreatePostCollectionRoute()),
      Quests: open(MissionListRoute),
    },
    Show: {
      'New announcement': () => officialNotificationCheck(context, ref),
      'Same-device notice': () => showSameDeviceDailyBonusDialog(context),
      'Rookie bonus': () => void showAppDialog(context, () => <RookieBonusDialog exp="" />),
      'Registration prompt': () => showUserRegisterRecommendDialog(context),
      'Scope help': () => showScopeInformationDialog(context, ref),
      'Design welcome': () => void showCharacterGenerateGuideDialog(context),
      'Nurture explanation': () => showNurtureExplainDialog(context),
      'Coach mark': () => showSampleCoachMark(context, coachMarkTarget),
      'This page, floating': () =>
        showPIPRoute(context, ref, DebugRoute, 'debug', {
          initialFloatingWidth: 100,
          initialFloatingHeight: 100,
        }),
    },
    Change: {
      'Raise the chat badge': change(() =>
        ref.read(appBadgeCounterProvider).addChatNotificationBadge(),
      ),
      'Raise the notification badge': change(async () => {
        await ref.read(appBadgeCounterProvider).addAppNotificationBadge();
        // Has to follow the awaited write. Invalidated earlier, the provider could read the old
        // count again and keep it.
        ref.invalidate(appNotificationBadgeCountProvider);
      }),
      'Delete the device id': change(async () => {
        await ref.read(secureStoreProvider).delete('deviceId');
        // Deleting the stored entry doesn't touch a value that the provider already holds, so it's
        // dropped too, and only after the deletion has finished.
        ref.invalidate(deviceIdProvider);
      }),
      'Set the first-post flags': change(() => {
        // Both flags are set to true, whatever they were, so that the steps depending on them can
        // be tried again with the same account.
        ref.notifier(appBoolPreferenceProvider('hasNotPostedYet')).update(true);
        ref.notifier(appBoolPreferenceProvider('shouldShow2ndTutorial')).update(true);
      }),
      'Register the push token': change(() => registerPushToken(context, ref)),
      'Empty the picture cache': change(() => globalCacheManager.emptyCache()),
      'Drop the credentials': change(() =>
        ref.notifier(currentCredentialProvider).setCredential(signedOut),
      ),
    },
  };
}

/**
 * Points a sample balloon at the given element, with fixed sizes and texts. The balloon hangs
 * below the target, so its nip is at the top.
 */
function showSampleCoachMark(context: BuildContext, target: Target): void {
  showAppTutorialCoachMark(context, {
    target,
    targetAlign: 'bottom',
    radius: 8,
    text: 'These are the versions',
    buttonText: 'OK',
    buttonWidth: 182,
    // A sample has no next step to lead to.
    onNext: () => {},
    balloon: {
      nipLocation: 'top',
      width: 270,
      height: 96,
      contentPadding: 12,
      buttonSpacing: 8,
      buttonHeight: 40,
    },
  });
}
