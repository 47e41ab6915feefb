/*
 * Draws a league as one line from the texts in `league_texts`; the animal is hidden from screen
 * readers, which would otherwise read out the emoji before the name.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import type { League } from '../domain/league';
import styles from './league_label.module.css';
import { leagueAnimal, leagueLevels, leagueName } from './league_texts';

/** A league's animal, name and levels. */
export function LeagueLabel({ league }: { readonly league: League }) {
  const l10n = useL10n();
  return (
    <span className={styles.label}>
      <span className={styles.animal} aria-hidden="true">
        {leagueAnimal(league)}
      </span>
      <span className={styles.name}>{leagueName(l10n, league)}</span>
      <span className={styles.levels}>{leagueLevels(league)}</span>
    </span>
  );
}
