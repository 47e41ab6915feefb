/*
 * Shows a post's author, its date, a follow button and the button for the post's menu. The post
 * may first come from a list, so whatever could be stale waits for isLoaded, while the name,
 * picture and menu appear at once.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { avatarUrlOf, type Post } from '@/features/post/domain/post';
import { showPostMenuBottomSheet } from '@/features/post/presentation/menu/post_menu';
import { FollowButton } from '@/features/profile/presentation/follow_button';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularButton } from '@/shared/presentation/buttons/app_circular_button';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { dateTime } from '@/shared/utils/relative_time';
import { useProviderRef } from '@/state/react';
import styles from './author_row.module.css';
import { missionDelay } from './mission_delay';

interface Props {
  readonly post: Post;
  /** Until the post is loaded, the date and the follow state from the list may be wrong. */
  readonly isLoaded: boolean;
}

/**
 * The follow button is mounted only after loading, so the isFollow it first receives comes from
 * the loaded post. It is left out on the person's own posts. The date's span stays in the row
 * while it is empty, and just its text is filled in later.
 */
export function AuthorRow({ post, isLoaded }: Props) {
  const l10n = useL10n();
  const names = useControlNames();
  const ref = useProviderRef();
  const context = useBuildContext();
  const { userName: username, createdAt } = post;
  // Uses || and not ??, so an empty address also falls back to the sample picture. The picture's
  // alt text is the username only when the name is empty; otherwise the visible name already
  // labels the button, and a screen reader would say it twice.
  const avatar = avatarUrlOf(post) || assets.imageSize.sizeSample1;
  return (
    <div className={styles.row}>
      <button
        type="button"
        className={styles.author}
        onClick={() => void context.push(UserRouteRoute({ username }))}
      >
        <AppRoundImage url={avatar} size={s(40)} alt={post.name === '' ? username : ''} />
        <span className={styles.name}>{post.name}</span>
        <span className={styles.date}>
          {isLoaded && dateTime(createdAt.toISOString(), { l10n })}
        </span>
      </button>
      {isLoaded && !post.isMe && (
        <FollowButton
          username={username}
          isFollow={post.isFollow}
          isRequested={false}
          isPrivate={false}
          missionDelay={missionDelay}
        />
      )}
      <AppCircularButton
        diameter={s(32)}
        backgroundColor="transparent"
        borderColor="var(--border-divider)"
        icon={<DotsThreeIcon weight="bold" />}
        label={names.actions}
        onPressed={() => showPostMenuBottomSheet(context, ref, post)}
      />
    </div>
  );
}
