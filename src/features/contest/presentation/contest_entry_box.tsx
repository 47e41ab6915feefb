import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { useWatch } from '@/state/react';
import { isContestEntryPeriod } from '../domain/contest_data';
import { activeContestData, activeContestsProvider } from '../state/active_contests';

interface Props {
  readonly isChosen: boolean;
  readonly onChanged: (isChosen: boolean) => void;
}

/** A checkbox to enter a post in the active contest, shown while that accepts entries. */
export function ContestEntryBox({ isChosen, onChanged }: Props) {
  const l10n = useL10n();
  const contest = activeContestData(useWatch(activeContestsProvider).value);
  if (contest === undefined || !isContestEntryPeriod(contest)) return null;
  return (
    <AppCheckboxText
      text={l10n.entryHalloween}
      value={isChosen}
      onChanged={onChanged}
      activeColor="var(--contest)"
    />
  );
}
