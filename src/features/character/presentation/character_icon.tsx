import { HourglassMediumIcon } from '@phosphor-icons/react/dist/csr/HourglassMedium';
import { useL10n } from '@/shared/l10n/use_l10n';
import {
  AlignNetworkImage,
  ContainNetworkImage,
} from '@/shared/presentation/pictures/network_images';
import styles from './character_icon.module.css';

interface Props {
  readonly url: string;
  /** Shows the whole picture, even if it isn't square. */
  readonly isWhole?: boolean;
}

/** Fills a square with a picture of a character, or says that the service is still making it. */
export function CharacterIcon({ url, isWhole = false }: Props) {
  const l10n = useL10n();
  const Picture = isWhole ? ContainNetworkImage : AlignNetworkImage;
  return (
    <span className={styles.icon}>
      <Picture url={url} size="100%" />
      {url === '' && (
        <span className={styles.creating}>
          <HourglassMediumIcon size="2em" weight="bold" />
          {l10n.avatarIsCreating}
        </span>
      )}
    </span>
  );
}
