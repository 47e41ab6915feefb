import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import styles from './veiled_post.module.css';

/** Shown in place of a post until the viewer uncovers it, like the veil on its tile. */
export function VeiledPost({ onShow }: { readonly onShow: () => void }) {
  const l10n = useL10n();
  return (
    <div className={styles.page}>
      <EyeSlashIcon />
      <AppOutlinedButton
        text={l10n.show}
        foregroundColor="inherit"
        backgroundColor="transparent"
        borderColor="var(--white-alpha-40)"
        onPressed={onShow}
      />
    </div>
  );
}
