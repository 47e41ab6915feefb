/*
 * Shows a caption with three dots above a picture that is chosen elsewhere. The caption is a
 * status with its own label, and the dots are hidden from screen readers.
 */
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { imageToShow } from '@/shared/presentation/pictures/image_to_show';
import styles from './generate_animation.module.css';

/** Runs while the service makes the picture. */
export function GenerateAnimation() {
  const l10n = useL10n();
  // The layout depends on the picture: this one stays centred, and others get the aside class.
  const isCentred = imageToShow === assets.creatingGen2;
  return (
    <div className={styles.animation}>
      <p className={styles.caption} role="status" aria-label={l10n.creating}>
        <span className={styles.word}>
          {l10n.creating}
          <span className={styles.dots} aria-hidden="true">
            <span>.</span>
            <span>.</span>
            <span>.</span>
          </span>
        </span>
      </p>
      <img
        className={`${styles.picture} ${isCentred ? '' : styles.aside}`}
        src={imageToShow}
        alt=""
        draggable={false}
      />
    </div>
  );
}
