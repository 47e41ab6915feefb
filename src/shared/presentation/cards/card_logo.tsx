import { assets } from '@/gen/assets';
import styles from './card_logo.module.css';

/** Shows where a card comes from when it is shared elsewhere. */
export function CardLogo() {
  return (
    <div className={styles.logo}>
      <img className={styles.icon} src={assets.serviceIcon} alt="" />
      <img src={assets.logoRemoveBackground} alt="Velmora" />
    </div>
  );
}
