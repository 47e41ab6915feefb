import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import type { AppUser } from '../domain/app_user';
import styles from './user_row.module.css';

const pictureSize = s(44);

interface Props {
  readonly user: Pick<AppUser, 'username' | 'profileName' | 'iconS3'> &
    Partial<Pick<AppUser, 'isPrivate'>>;
  /** The row's button. */
  readonly children?: ReactNode;
}

/** The row of every list of people. A tap opens the person's page. */
export function UserRow({ user, children }: Props) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const { username, profileName, iconS3, isPrivate } = user;
  return (
    <div className={styles.row}>
      <button
        type="button"
        className={styles.person}
        onClick={() => void router.push(UserRouteRoute({ username }))}
      >
        <AppRoundImage url={iconS3.at(-1) ?? ''} size={pictureSize} />
        <span className={styles.names}>
          <span className={styles.name}>
            <span>{profileName || username}</span>
            {isPrivate && (
              <LockSimpleIcon weight="fill" role="img" aria-label={l10n.doNotPublish} />
            )}
          </span>
          <span className={styles.username}>@{username}</span>
        </span>
      </button>
      {children}
    </div>
  );
}

export function UserRowPlaceholder() {
  return (
    <div className={styles.row}>
      <AppShimmer shape="circle" width={pictureSize} height={pictureSize} />
      <div className={styles.lines}>
        <AppShimmer shape="rect" width={s(128)} height={s(14)} />
        <AppShimmer shape="rect" width={s(88)} height={s(10)} />
      </div>
    </div>
  );
}
