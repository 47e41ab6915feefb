/*
 * Shows one quest out of the loaded list on a card, or a line of text in its place. `QuestPreview`
 * watches the list, lets `nextMission` pick from it and gives the choice to `NextQuest`, which
 * draws the progress and the claim button. A claim changes the watched list, so the card then
 * moves on by itself.
 */
import { useBuildContext } from '@/router';
import { MissionListRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { useWatch } from '@/state/react';
import { type Mission, progressOf } from '../domain/mission';
import { missionTitle } from '../domain/mission_title';
import { nextMission } from '../domain/quest_board';
import { missionsProvider } from '../state/missions';
import { MissionIcon } from './mission_icon';
import { MissionListRewardReceiveButton } from './mission_reward_receive_button';
import styles from './quest_preview.module.css';

/** The quest to do next, with a link to the board. Its height is the same in every state. */
export function QuestPreview() {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const { kind, value: missions } = useWatch(missionsProvider);
  // Undefined both without a list and when no quest is left to pick; `kind` tells these apart
  // below.
  const mission = missions && nextMission(missions);
  const openBoard = () => void router.push(MissionListRoute);
  // The `data` text is reached only if the list was read but gave no quest.
  const notice = { loading: l10n.loading, error: l10n.connectionError, data: l10n.noQuestToShow };
  return (
    <TitledSection
      title={l10n.questBulletinBoard}
      action={{ text: l10n.seeAll, onPressed: openBoard }}
    >
      <div className={styles.card}>
        {mission ? (
          <NextQuest key={mission.missionId} mission={mission} />
        ) : (
          <p className={styles.notice}>{notice[kind]}</p>
        )}
      </div>
    </TitledSection>
  );
}

/**
 * The caller keys this by `missionId`, so React mounts it anew for another quest and no local
 * state of the claim button carries over.
 */
function NextQuest({ mission }: { readonly mission: Mission }) {
  const l10n = useL10n();
  return (
    <div className={styles.quest}>
      <MissionIcon missionType={mission.missionType} />
      <div>
        <p className={styles.title}>{missionTitle(mission, l10n)}</p>
        <AppProgressBar value={progressOf(mission)} />
      </div>
      <MissionListRewardReceiveButton mission={mission} />
    </div>
  );
}
