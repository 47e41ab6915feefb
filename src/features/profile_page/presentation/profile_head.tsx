/*
 * Draws the top of a profile from one user object, and a placeholder for the time before it is
 * loaded. The list of picture addresses is used from both ends: the last one fills the band, the
 * first one is the round picture and what opens on a tap. Emblems, bio, link and buttons are left
 * out when there are none. `isMe` decides whether a missing picture can be tapped and whether the
 * counts are open regardless of privacy.
 */
import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import type { ReactNode } from 'react';
import { showGenerateAvatarDialog } from '@/features/character_generate/presentation/generate_avatar_dialog';
import { EmblemListView } from '@/features/contest/presentation/emblems/emblem_list_view';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import { ProfileBio } from './profile_bio';
import { ProfileCounts } from './profile_counts';
import styles from './profile_head.module.css';

/**
 * Shared by the band, the round picture and the placeholder, so that the circle keeps its size
 * when the profile arrives.
 */
const pictureSize = s(92);

interface Props {
  readonly user: UserDto;
  readonly isMe: boolean;
  /** Side by side, with equal widths. */
  readonly buttons: ReactNode;
}

/** The top of a profile: picture, counts, names and bio. */
export function ProfileHead({ user, isMe, buttons }: Props) {
  const l10n = useL10n();
  // Undefined for an empty list, and then the band stays without a picture. With a single picture,
  // it is the same one as in the circle.
  const smallPicture = user.iconS3.at(-1);
  // The heading uses `||` and not `??`, so that an empty name also falls back to the user name.
  // The band's picture has an empty alt text because it is decoration; the lock has a label
  // because it carries meaning.
  return (
    <section>
      <div className={styles.band}>
        {smallPicture && <FitNetworkImage url={smallPicture} size={pictureSize} alt="" />}
      </div>
      <div className={styles.sheet}>
        <div className={styles.top}>
          <ProfilePicture url={user.iconS3[0] ?? ''} isMe={isMe} />
          <ProfileCounts user={user} isMe={isMe} />
        </div>
        <div className={styles.names}>
          <div>
            <h2 className={styles.name}>
              {user.name || user.username}
              {user.isPrivate && (
                <LockSimpleIcon weight="fill" role="img" aria-label={l10n.doNotPublish} />
              )}
            </h2>
            <p className={styles.username}>@{user.username}</p>
          </div>
          {user.emblemData.length > 0 && (
            <EmblemListView
              emblems={user.emblemData}
              holder={{ type: 'user', username: user.username }}
              iconSize={s(44)}
            />
          )}
        </div>
        <ProfileBio bio={user.bio} link={user.link} />
        {buttons && <div className={styles.buttons}>{buttons}</div>}
      </div>
    </section>
  );
}

/** The profile picture is that of the first character: people without one can design it here. */
function ProfilePicture({ url, isMe }: { readonly url: string; readonly isMe: boolean }) {
  const context = useBuildContext();
  const l10n = useL10n();
  // The head passes an empty string when the list has no picture.
  const hasPicture = url !== '';
  // Anybody can enlarge an existing picture. The dialog for a new one is reached only by the
  // owner, since the button is disabled for others while the picture is missing.
  const open = () =>
    hasPicture ? showImageDialog(context, url) : showGenerateAvatarDialog(context);
  return (
    <button
      type="button"
      className={styles.picture}
      aria-label={l10n.profilePicture}
      disabled={!hasPicture && !isMe}
      onClick={() => void open()}
    >
      <AppRoundImage url={url} size={pictureSize} />
      {isMe && !hasPicture && (
        <span className={styles.add}>
          <PlusIcon weight="bold" />
        </span>
      )}
    </button>
  );
}

/**
 * Uses the same band, sheet and picture classes as the real head, so a change to those styles
 * affects both.
 */
export function ProfileHeadPlaceholder() {
  return (
    <section>
      <div className={styles.band} />
      <div className={styles.sheet}>
        <div className={styles.top}>
          <div className={styles.picture}>
            <AppShimmer shape="circle" width={pictureSize} height={pictureSize} />
          </div>
        </div>
        <AppShimmer shape="rect" width={s(140)} height={s(24)} />
        <AppShimmer shape="rect" width={s(88)} height={s(12)} />
        <AppShimmer shape="rect" width={s(260)} height={s(14)} />
      </div>
    </section>
  );
}
