import { LockIcon } from '@phosphor-icons/react/dist/csr/Lock';
import {
  DesignInvitation,
  DesignInvitationTitle,
} from '@/features/character_generate/presentation/design_invitation';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './achievement_lock.module.css';

/** Covers the card of somebody without a character, with a button to design one. */
export function AchievementLock() {
  const l10n = useL10n();
  return (
    <div className={styles.veil}>
      <section className={styles.lock}>
        <h2>
          <DesignInvitationTitle icon={<LockIcon weight="fill" />} />
        </h2>
        <DesignInvitation features={[l10n.characterBasedGeneration, l10n.enableAchievement]} />
      </section>
    </div>
  );
}
