/*
 * Lists the quests that match the chosen filter, with a button that opens a sheet to change it.
 * The screen owns the filter and the reloading, while `Quests` watches the provider and chooses
 * between error, spinner, empty notice and list. Invalidating `missionsProvider` is the one way
 * either of them asks for new data.
 */
import { OptionIcon } from '@phosphor-icons/react/dist/csr/Option';
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { HintBox } from '@/shared/presentation/hint_box';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { Centered } from '@/shared/presentation/layout/centered';
import { useProviderRef, useWatch } from '@/state/react';
import { type FilterOption, missionsUnder } from '../domain/quest_board';
import { missionsProvider } from '../state/missions';
import { MissionListItem } from './mission_list_item';
import styles from './mission_list_screen.module.css';
import { showQuestBottomSheet } from './show_quest_bottom_sheet';

/** The quest board. */
export function MissionListScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();
  // Kept here because two children need it: the sheet receives the value with its setter, and
  // `Quests` filters by it. A newly opened board starts with the quests still to be received.
  const [filter, setFilter] = useState<FilterOption>('toBeReceived');
  const reload = () => ref.invalidate(missionsProvider);
  // Progress is counted by the service, so a list kept from an earlier visit may be out of date.
  useOnMount(reload);
  return (
    <AppPage
      hasCards
      className={styles.board}
      onRefresh={reload}
      head={
        <AppBar
          className={styles.bar}
          title={l10n.questBulletinBoard}
          actions={
            <AppIconButton
              icon={<OptionIcon />}
              label={names.filter}
              onPressed={() => showQuestBottomSheet(context, filter, setFilter)}
            />
          }
        />
      }
    >
      <Quests filter={filter} />
    </AppPage>
  );
}

function Quests({ filter }: { readonly filter: FilterOption }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const missions = useWatch(missionsProvider);
  // An error replaces the list even if an older value is at hand, whereas the spinner appears only
  // when there is no value. Past this block `missions.value` is sure to be defined.
  if (missions.kind === 'error' || missions.value === undefined) {
    return (
      <Centered>
        {missions.kind === 'error' ? (
          <AppErrorContent.connectionError onReload={() => ref.invalidate(missionsProvider)} />
        ) : (
          <AppCircularProgressIndicator />
        )}
      </Centered>
    );
  }
  // Filtering works on the quests already loaded, so another filter needs no request. An empty
  // result can therefore mean that nothing matches, not just that there are no quests.
  const shown = missionsUnder(filter, missions.value);
  if (shown.length === 0) {
    return (
      <>
        <p className={styles.none}>{l10n.noQuestToShow}</p>
        <HintBox title={l10n.letsTakeOnManyQuests} body={l10n.dailyQuestsExplanation} />
      </>
    );
  }
  // Quests without an id fall back to their position as key. The prefix keeps the two apart: `at
  // 2` can't collide with the quest whose id is 2.
  return (
    <ul className={styles.quests}>
      {shown.map((mission, index) => (
        <li key={mission.missionId ?? `at ${index}`}>
          <MissionListItem mission={mission} place="list" />
        </li>
      ))}
    </ul>
  );
}
