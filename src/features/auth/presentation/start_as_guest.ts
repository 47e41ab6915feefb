import type { BuildContext } from '@/router';
import { showUserRegisterRecommendDialog } from './onboarding/user_register_recommend_dialog';

/** What a first-time user begins with. */
export function startAsGuest(context: BuildContext): void {
  showUserRegisterRecommendDialog(context);
}
