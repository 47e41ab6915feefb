import { SealCheckIcon } from '@phosphor-icons/react/dist/csr/SealCheck';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './stamps.module.css';

/** The pictures of a day's gift and of the ribbon with the day's name. */
export interface StampPictures {
  readonly gift: string;
  readonly ribbon: string;
}

export const diamondStamps: StampPictures = {
  gift: assets.items.diamondBlue,
  ribbon: assets.dailyBonus.ribbon,
};

interface Props {
  readonly label: string;
  readonly pictures: StampPictures;
  readonly stamped: boolean;
  /** Whether the user has just got this stamp, which is then animated. */
  readonly isNew: boolean;
}

/** The tile of one day, stamped once its bonus was received. */
export function DailyBonusRibbonItem({ label, pictures, stamped, isNew }: Props) {
  const l10n = useL10n();
  return (
    <li className={`${styles.tile} ${stamped ? styles.stamped : ''} ${isNew ? styles.new : ''}`}>
      <div className={styles.gift}>
        <img src={pictures.gift} alt="" />
        <span className={styles.ribbon} style={{ backgroundImage: `url("${pictures.ribbon}")` }}>
          {label}
        </span>
      </div>
      {stamped && (
        <SealCheckIcon
          className={styles.stamp}
          weight="fill"
          role="img"
          aria-label={l10n.received}
        />
      )}
    </li>
  );
}
