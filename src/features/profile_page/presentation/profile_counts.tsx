/*
 * Shows the three counts of a profile, two of them as buttons that push the lists of followers and
 * followees. If `whyHidden` gives a reason and the viewer isn't the owner, the buttons are
 * disabled, but the numbers stay visible.
 */
import { whyHidden } from '@/features/profile/domain/relation';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { useBuildContext } from '@/router';
import { FolloweeRoute, FollowerRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { formatNumber } from '@/shared/utils/numbers';
import styles from './profile_counts.module.css';

/** Posts, followers and followees. The last two open their lists, if the viewer may see them. */
export function ProfileCounts({ user, isMe }: { readonly user: UserDto; readonly isMe: boolean }) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const { username } = user;
  // For one's own profile `whyHidden` isn't even asked, so the lists can be opened whatever it
  // would say.
  const isHidden = !isMe && whyHidden(user) !== undefined;
  const lists = [
    { label: l10n.follower, value: user.followerCount, route: FollowerRoute({ username }) },
    { label: l10n.following, value: user.followeeCount, route: FolloweeRoute({ username }) },
  ];
  return (
    <div className={styles.counts}>
      <p className={styles.count}>
        <Count label={l10n.posts} value={user.postCount} />
      </p>
      {lists.map(({ route, ...count }) => (
        <button
          key={route.name}
          type="button"
          className={styles.count}
          disabled={isHidden}
          onClick={() => void router.push(route)}
        >
          <Count {...count} />
        </button>
      ))}
    </div>
  );
}

/**
 * Returns a fragment, so that the same pair fits into a paragraph and a button. The explicit space
 * is needed because JSX drops the line break between the elements: "12 posts" would become
 * "12posts".
 */
function Count({ label, value }: { readonly label: string; readonly value: number }) {
  return (
    <>
      <span className={styles.value}>{formatNumber(value)}</span>{' '}
      <span className={styles.label}>{label}</span>
    </>
  );
}
