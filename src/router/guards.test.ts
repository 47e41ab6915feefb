import { expect, test } from 'vitest';
import { isLaunchProvider } from '@/features/auth/state/sign_up_state';
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import { startTestRouter } from '@/testing/test_router';
import {
  DebugRoute,
  NotificationPermissionRoute,
  OnboardingRoute,
  RouteContainer,
  ThemeDetailRoute,
} from './routes';

const theme = ThemeDetailRoute({ themeId: '1' });
const themesOpen = { sensitive_feature_available_250319_android: true };
const answered = { alreadyShownNotificationPermissionDialog: true };

test.each([
  { route: RouteContainer(), stored: { signup: 3 }, stack: ['BirthdayRoute'] },
  {
    route: RouteContainer(),
    stored: { signup: 2 },
    stack: ['OnboardingRoute', 'AuthenticationCodeRoute', 'RouteContainer'],
  },
  { route: theme, remote: {}, stack: ['OnboardingRoute'] },
  { route: theme, remote: themesOpen, stack: ['OnboardingRoute', 'ThemeDetailRoute'] },
  {
    route: NotificationPermissionRoute(),
    stack: ['OnboardingRoute', 'NotificationPermissionRoute'],
  },
  { route: NotificationPermissionRoute(), stored: answered, stack: ['RouteContainer'] },
  { route: DebugRoute, stack: ['OnboardingRoute'] },
  { route: DebugRoute, isStaff: true, stack: ['OnboardingRoute', 'DebugRoute'] },
])('$route.name with $stored $remote $isStaff gives $stack', async (given) => {
  const ref = new Container([
    override(preferenceProvider, memoryPreferences(given.stored)),
    override(remoteConfigProvider, fixedRemoteConfig(given.remote)),
    override(superUserProvider, given.isStaff ?? false),
  ]);
  ref.notifier(isLaunchProvider).set(true);
  const { root } = await startTestRouter(ref, OnboardingRoute);
  void root.push(given.route);
  await new Promise((resolve) => setTimeout(resolve));
  expect(root.pages.map((page) => page.route.name)).toEqual(given.stack);
  if (given.stored === answered) expect(root.top?.route.args).toEqual({ isLaunch: true });
});
