import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';

/** Whether the next screen with swipeable settings starts with a tutorial. */
export const shouldShowSwipeTutorialProvider = appBoolPreferenceProvider(
  'shouldShowSwipeTutorialKey',
);
