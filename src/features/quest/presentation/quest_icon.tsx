/*
 * Draws the button that leads to the quest board and decides whether it appears at all.
 * `QuestIcon` watches the quests, reports failures as a toast and passes a single flag down.
 * `QuestButton` draws that flag, opens the board and hands its own element to the tutorial hook,
 * which points at it.
 */
import { SwordIcon } from '@phosphor-icons/react/dist/csr/Sword';
import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { MissionListRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useListen, useProviderRef, useWatch } from '@/state/react';
import { isReceivable } from '../domain/mission';
import { missionsProvider } from '../state/missions';
import styles from './quest_icon.module.css';
import { useQuestTutorial } from './use_quest_tutorial';

/**
 * The floating button that opens the quest board. It lights up while there is an unclaimed reward.
 */
export function QuestIcon() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const missions = useWatch(missionsProvider);
  // This reacts to changes of the provider and not to renders, so drawing again doesn't repeat the
  // toast.
  useListen(missionsProvider, ({ kind }) => {
    if (kind === 'error') showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  });
  // The tutorial hook sits in `QuestButton`, below this return, so it runs only when there is a
  // button to point at.
  if (missions.kind === 'error' || missions.value === undefined) return null;
  return <QuestButton isLit={missions.value.some(isReceivable)} />;
}

function QuestButton({ isLit }: { readonly isLit: boolean }) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const button = useRef<HTMLButtonElement>(null);
  useQuestTutorial(button);
  return (
    <button
      ref={button}
      type="button"
      className={styles.button}
      onClick={() => void router.push(MissionListRoute)}
    >
      <span className={isLit ? styles.lit : styles.circle}>
        <SwordIcon weight="bold" />
      </span>
      <span className={styles.label}>{l10n.quest}</span>
    </button>
  );
}
