/*
 * Explains the leagues and lists them as a ladder. The page itself draws at once, while `Ladder`
 * is mounted with the leagues when they have arrived. It combines them with the user's level and a
 * config flag to choose the rows and the highlighted one.
 */
import { levelProvider } from '@/features/level/state/level_state';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { useWatch } from '@/state/react';
import { type League, leagueOfLevel, whaleLeagueId } from '../domain/league';
import { leaguesProvider } from '../state/rankings';
import styles from './league_help_page.module.css';
import { LeagueLabel } from './league_label';

export function LeagueHelpPage() {
  const l10n = useL10n();
  return (
    <AppPage head={<AppBar title={l10n.league} />} className={styles.column} hasCards>
      <p className={styles.explanation}>
        {l10n.leagueExplanation} {l10n.rankingExplanation}
      </p>
      <AsyncContent provider={leaguesProvider}>
        {(leagues) => <Ladder leagues={leagues} />}
      </AsyncContent>
    </AppPage>
  );
}

/** The leagues from the highest down, with the user's own highlighted. */
function Ladder({ leagues }: { readonly leagues: readonly League[] }) {
  // Watches a single field through a selector instead of the whole config.
  const hasWhale = useWatch(abTestConfigProvider, (config) => config.isWhaleLeagueAvailable);
  // This is one of the objects in `leagues`, and `filter` keeps those objects, so comparing with
  // `===` below finds the row.
  const own = leagueOfLevel(leagues, useWatch(levelProvider));
  // `leagues` ascends and belongs to the provider, so it must not be reversed in place;
  // `toReversed` returns a new array. With ids 1, 2 and 9 and the flag off, the rows are 2, 1.
  const listed = leagues.filter(({ id }) => hasWhale || id !== whaleLeagueId).toReversed();
  return (
    <ul className={styles.ladder}>
      {listed.map((league) => (
        <li key={league.id} className={styles.league} aria-current={league === own}>
          <LeagueLabel league={league} />
        </li>
      ))}
    </ul>
  );
}
