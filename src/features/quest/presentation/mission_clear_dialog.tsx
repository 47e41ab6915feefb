/*
 * Shows a completed quest as a card between a congratulation and a note on when the reward would
 * expire, with confetti on top. Claiming is left to the button inside `MissionListItem`; the
 * button here closes the dialog without a claim.
 */
import { useEffect } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { Confetti } from '@/shared/presentation/layout/confetti';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { Mission } from '../domain/mission';
import { rewardExpiry } from '../domain/reward_expiry';
import { missionsProvider } from '../state/missions';
import styles from './mission_clear_dialog.module.css';
import { MissionListItem } from './mission_list_item';

/** Congratulates on a quest that was just completed, and claims its reward. */
export function MissionClearDialog({ mission }: { readonly mission: Mission }) {
  const l10n = useL10n();
  // Taken inside the dialog, so `close` ends the dialog and not the page that opened it.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  // Counted from the time of rendering: 92 hours after 10:00 on 1 May is 06:00 on 5 May.
  const { date, time } = rewardExpiry();
  // Only the cleanup does anything. It runs when the dialog goes away, claimed or not, so the
  // quest list doesn't keep the state from before.
  useEffect(() => () => ref.invalidate(missionsProvider), [ref]);
  return (
    <>
      <AppDialog title={l10n.congratulationsOnClearingTheQuest} className={styles.dialog}>
        <MissionListItem mission={mission} place="dialog" />
        <p className={styles.note}>{l10n.bonusTicketExpire(date, time)}</p>
        <div data-way-out>
          <AppOutlinedButton
            text={l10n.receiveLater}
            width="100%"
            height={s(40)}
            fontSize={s(12)}
            foregroundColor="var(--primary)"
            onPressed={() => dialog.close()}
          />
        </div>
      </AppDialog>
      <Confetti />
    </>
  );
}
