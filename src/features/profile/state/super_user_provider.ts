import { provider } from '@/state';
import { myProfileNotifierProvider } from './my_profile';

/** Whether the signed-in person belongs to the staff; false until their profile is loaded. */
export const superUserProvider = provider(
  (ref) => ref.watch(myProfileNotifierProvider).isSuperUser,
  { name: 'superUserProvider' },
);
