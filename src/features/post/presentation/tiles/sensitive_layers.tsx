import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Post } from '../../domain/post';
import { isNsfw } from '../../domain/sensitive_code';
import styles from './sensitive_layers.module.css';
import type { PostTile } from './use_post_tile';

/** Covers the picture of a post that was removed. No viewer can lift it. */
export function SensitiveCover({ post }: { readonly post: Post }) {
  return isNsfw(post.sensitiveCode) && <span className={styles.cover}>Sensitive</span>;
}

/** Hides the picture of a sensitive post until the viewer asks for it. */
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
