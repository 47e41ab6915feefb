import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { AlignNetworkImage } from '@/shared/presentation/pictures/network_images';
import styles from './cover.module.css';

/** The cover that the owner has chosen for a character, or else its full body. */
export function CharacterCover({ detail }: { readonly detail: CharacterDetail }) {
  return (
    <div className={styles.cover}>
      <AlignNetworkImage
        url={detail.coverImage || detail.fullBodyS3}
        size="100%"
        alt={detail.avatarName}
      />
    </div>
  );
}
