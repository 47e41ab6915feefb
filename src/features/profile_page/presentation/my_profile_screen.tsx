import { OwnProfile } from './own_profile';

/** The person's own page, opened on top of another, with a back button. */
export function MyProfileScreen() {
  return <OwnProfile />;
}
