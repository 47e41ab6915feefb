import { isLaunchProvider } from '@/features/auth/state/sign_up_state';
import { signUpSteps } from '@/features/auth/state/sign_up_step';
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { preferenceProvider } from '@/shared/config/preference_provider';
import type { RouteGuard } from './route';
import { BirthdayRoute, RouteContainer } from './routes';

/** A sign-up that was interrupted before the birthday continues there. */
export const onboardingGuard: RouteGuard = async (ref, router) => {
  if (ref.read(preferenceProvider).getInt('signup') !== signUpSteps.birthdayPending) return true;
  await router.replaceAll([BirthdayRoute]);
  return false;
};

export const reviewingGuard: RouteGuard = (ref) =>
  ref.read(abTestConfigProvider).openSensitiveFeature;

/** Whoever has answered the question about notifications goes straight to the tabs. */
export const notificationPermissionGuard: RouteGuard = async (ref, router) => {
  if (!ref.read(appBoolPreferenceProvider('alreadyShownNotificationPermissionDialog'))) return true;
  await router.replaceAll([RouteContainer({ isLaunch: ref.read(isLaunchProvider) })]);
  return false;
};

export const superUserGuard: RouteGuard = (ref) => ref.read(superUserProvider);
