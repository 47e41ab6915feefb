import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Post } from '../../domain/post';
import { isNsfw } from '../../domain/sensitive_code';
import styles from './sensitive_layers.module.css';
import type { PostTile } from './use_post_tile';

/** Covers the picture of a removed post. Viewers can't uncover it. */
export function SensitiveCover({ post }: { readonly post: Post }) {
  return isNsfw(post.sensitiveCode) && <span className={styles.cover}>Sensitive</span>;
}

/** Covers the picture of a sensitive post until the viewer uncovers it. */
export function Veil({ filterState, toggleVeil }: Pick<PostTile, 'filterState' | 'toggleVeil'>) {
  const l10n = useL10n();
  if (filterState === 'showAlways') return null;
  const isHidden = filterState === 'hide';
  return (
    <span className={isHidden ? styles.veil : styles.layer}>
      {isHidden && <EyeSlashIcon />}
      <button type="button" className={styles.toggle} onClick={toggleVeil}>
        <span className={styles.pill}>{isHidden ? l10n.show : l10n.hide}</span>
      </button>
    </span>
  );
}
