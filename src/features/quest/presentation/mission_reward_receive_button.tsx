/*
 * Provides the claim buttons for the board and for the congratulation dialog. Both first wait for
 * `receiveReward` and go on to `showReward` only if it answers true; they differ in how they learn
 * that the reward was received and in what they do afterwards.
 */
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { s } from '@/shared/themes/scale';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';
import type { Mission } from '../domain/mission';
import { receiveReward, showReward } from './receive_reward';

interface Props {
  readonly mission: Mission;
}

/** On the quest board, which marks the reward as received right away. */
export function MissionListRewardReceiveButton({ mission }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const { missionId, missionState, rewardReceived } = mission;
  const isAchieved = missionState === 'achieved';
  if (isAchieved && rewardReceived) return <ReceivedButton />;
  // Unfinished quests, and achieved ones without an id to claim by, get the button without a
  // handler.
  if (!isAchieved || missionId === undefined) return <GetButton />;
  const receive = async () => {
    // `showReward` is not awaited, so this handler is done as soon as the claim is.
    if (await receiveReward(context, ref, mission, missionId)) void showReward(context, ref);
  };
  return <GetButton onPressed={receive} />;
}

/** In the dialog that congratulates on a quest, which closes once the reward is claimed. */
export function MissionDialogRewardReceiveButton({ mission }: Props) {
  const clearDialog = useBuildContext();
  const ref = useProviderRef();
  // The `mission` given to the dialog isn't asked for `rewardReceived`, so a successful claim is
  // remembered here.
  const [isReceived, setReceived] = useState(false);
  const { missionId } = mission;
  if (isReceived || missionId === undefined) return <ReceivedButton />;
  const receive = async () => {
    // A failed claim leaves `isReceived` false, and the button can be pressed again.
    if (!(await receiveReward(clearDialog, ref, mission, missionId))) return;
    // Set before the reward is shown, so no second claim can start while `showReward` is pending.
    // If that answers false, the dialog stays open; otherwise it closes 300 ms later.
    setReceived(true);
    if (!(await showReward(clearDialog, ref))) return;
    await delay(300);
    clearDialog.close();
  };
  return <GetButton onPressed={receive} />;
}

function GetButton({ onPressed }: { readonly onPressed?: () => Promise<void> }) {
  const l10n = useL10n();
  return (
    <AppElevatedButton
      text={l10n.get}
      width={s(78)}
      height={s(32)}
      padding={`0 ${s(6)}`}
      isGradient={true}
      onPressed={onPressed}
    />
  );
}

function ReceivedButton() {
  const l10n = useL10n();
  return (
    <AppElevatedButton text={l10n.received} width={s(91)} height={s(32)} padding={`0 ${s(6)}`} />
  );
}
