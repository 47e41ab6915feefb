import { assets } from '@/gen/assets';
import styles from './card_logo.module.css';

/** Says where a card is from to those who see it elsewhere. */
export function CardLogo() {
  return (
    <div className={styles.logo}>
      <img className={styles.icon} src={assets.serviceIcon} alt="" />
      <img src={assets.logoRemoveBackground} alt="Velmora" />
    </div>
  );
}
