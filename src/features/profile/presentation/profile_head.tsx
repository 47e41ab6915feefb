import { LinkSimpleIcon } from '@phosphor-icons/react/dist/csr/LinkSimple';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { launchInApp } from '@/shared/utils/launch_url';
import { formatNumber } from '@/shared/utils/numbers';
import { useProviderRef } from '@/state/react';
import type { UserDto } from '../domain/user_dto';
import styles from './profile_head.module.css';

const pictureSize = s(96);

/** Who somebody is: picture, names, what they say of themselves, and their counts. */
export function ProfileHead({ user }: { readonly user: UserDto }) {
  const l10n = useL10n();
  const [largePicture = ''] = user.iconS3;
  return (
    <section className={styles.card}>
      <div className={styles.band} />
      <div className={styles.picture}>
        <AppRoundImage url={largePicture} size={pictureSize} />
      </div>
      <h2 className={styles.name}>{user.name}</h2>
      <p className={styles.username}>@{user.username}</p>
      {user.bio !== '' && (
        <p className={styles.bio}>
          <AppPartialTextView text={user.bio} />
        </p>
      )}
      {user.link !== '' && <ProfileLink address={user.link} />}
      <dl className={styles.counts}>
        <Count label={l10n.posts} value={user.postCount} />
        <Count label={l10n.follower} value={user.followerCount} />
        <Count label={l10n.following} value={user.followeeCount} />
      </dl>
    </section>
  );
}

function ProfileLink({ address }: { readonly address: string }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <button
      type="button"
      className={styles.link}
      onClick={() => void launchInApp(context, ref, address)}
    >
      <LinkSimpleIcon weight="bold" />
      <span>{address.replace(/^https?:\/\//, '')}</span>
    </button>
  );
}

function Count({ label, value }: { readonly label: string; readonly value: number }) {
  return (
    <div className={styles.count}>
      <dt>{label}</dt>
      <dd className={styles.value}>{formatNumber(value)}</dd>
    </div>
  );
}

export function ProfileHeadPlaceholder() {
  return (
    <section className={styles.card}>
      <div className={styles.band} />
      <div className={styles.picture}>
        <AppShimmer shape="circle" width={pictureSize} height={pictureSize} />
      </div>
      <div className={styles.lines}>
        <AppShimmer shape="rect" width={s(120)} height={s(20)} />
        <AppShimmer shape="rect" width={s(80)} height={s(12)} />
        <AppShimmer shape="rect" width={s(240)} height={s(12)} />
      </div>
    </section>
  );
}
