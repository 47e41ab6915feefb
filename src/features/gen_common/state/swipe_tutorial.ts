import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';

/** Whether the next screen of swipeable settings explains itself first. */
export const shouldShowSwipeTutorialProvider = appBoolPreferenceProvider(
  'shouldShowSwipeTutorialKey',
);
