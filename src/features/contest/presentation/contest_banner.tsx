import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { HalloweenRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useWatch } from '@/state/react';
import { allContestsProvider, displayableContestData } from '../state/all_contests';
import styles from './contest_banner.module.css';

/** The link to the contest that is on display. Takes up no space if there is none. */
export function ContestBanner() {
  const context = useBuildContext();
  const l10n = useL10n();
  const contestData = displayableContestData(useWatch(allContestsProvider).value);
  if (contestData === undefined) return null;
  const { banner } = assets.contest.halloween2024;
  const language = l10n.localeName;
  return (
    <button
      type="button"
      className={styles.banner}
      onClick={() => void context.router.push(HalloweenRoute({ contestData }))}
    >
      <img
        src={language === 'ja' || language === 'ko' ? banner[language] : banner.en}
        alt={l10n.halloweenPageAppBar}
        draggable={false}
      />
    </button>
  );
}
