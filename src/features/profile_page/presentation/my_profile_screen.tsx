import { OwnProfile } from './own_profile';

/** The own page above another, with the way back. */
export function MyProfileScreen() {
  return <OwnProfile />;
}
