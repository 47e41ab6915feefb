/*
 * Shows a bio with tappable hashtags and mentions, and the person's link as a button below it.
 * Either part is left out when it is empty, so a profile with neither takes up no element at all.
 * Hashtags and mentions push a route, while the link goes through `launchInApp`.
 */
import { LinkSimpleIcon } from '@phosphor-icons/react/dist/csr/LinkSimple';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { useBuildContext } from '@/router';
import { HashtagDetailsRoute, UserRouteRoute } from '@/router/routes';
import { launchInApp } from '@/shared/presentation/launch_url';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { useProviderRef } from '@/state/react';
import styles from './profile_bio.module.css';

/** Somebody's bio and link. Hashtags and mentions link to their pages. */
export function ProfileBio({ bio, link }: Pick<UserDto, 'bio' | 'link'>) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const { router } = context;
  // Only the label of the link loses a leading http or https scheme; the tap still passes on the
  // whole link. A link with another scheme is shown in full.
  return (
    <>
      {bio !== '' && (
        <p className={styles.bio}>
          <AppPartialTextView
            text={bio}
            onHashtagTap={(hashtagName) => void router.push(HashtagDetailsRoute({ hashtagName }))}
            onMentionTap={(username) => void router.push(UserRouteRoute({ username }))}
          />
        </p>
      )}
      {link !== '' && (
        <button
          type="button"
          className={styles.link}
          onClick={() => void launchInApp(context, ref, link)}
        >
          <LinkSimpleIcon weight="bold" />
          <span>{link.replace(/^https?:\/\//, '')}</span>
        </button>
      )}
    </>
  );
}
