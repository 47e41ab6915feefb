import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './no_posts.module.css';

/** Says that a feed holds nothing. */
export function NoPosts({ message }: { readonly message?: string }) {
  const l10n = useL10n();
  return (
    <p className={styles.notice}>
      <ImagesIcon className={styles.icon} />
      {message ?? l10n.noPostsYet}
    </p>
  );
}
