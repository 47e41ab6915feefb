import { PeopleList } from '@/features/profile/presentation/people_list';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './recommended_users.module.css';

/** Shown in place of an empty following feed. */
export function RecommendedUsers() {
  const l10n = useL10n();
  return (
    <>
      <h2 className={styles.invitation}>{l10n.letsFollow}</h2>
      <PeopleList query={{ kind: 'recommended' }} />
    </>
  );
}
