/*
 * Draws the current picture of the design, with a spinner and the controls for history and upload
 * around it. It holds no design state of its own: the page passes in the history and the waiting
 * flag, and the undo and redo buttons change the history through `DesignActions`, which brings new
 * props back. The test configuration decides whether the undo and upload controls appear.
 */
import { ArrowUUpLeftIcon } from '@phosphor-icons/react/dist/csr/ArrowUUpLeft';
import { ArrowUUpRightIcon } from '@phosphor-icons/react/dist/csr/ArrowUUpRight';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { I2cSourceUploadRoute, type V3CharacterGenerateRouteArgs } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import {
  canRedo,
  canUndo,
  type DesignHistory,
  getCurrentHistory,
  redo,
  undo,
} from '../domain/character_generate_history';
import type { DesignActions } from './design_actions';
import { DesignPicture } from './design_picture';
import styles from './design_stage.module.css';

/**
 * Includes the route's arguments because the upload button passes on whether the user is a guest
 * and whether a character is being edited.
 */
interface Props extends V3CharacterGenerateRouteArgs {
  readonly history: DesignHistory;
  readonly isWaiting: boolean;
  readonly actions: DesignActions;
}

/** The current picture of the character, or a spinner while the next one is generated. */
export function DesignStage({ history, isWaiting, actions, ...args }: Props) {
  const context = useBuildContext();
  const l10n = useL10n();
  const { isRedoUndoAvailable, isImageToCharacterAvailable } = useWatch(abTestConfigProvider);
  // Undefined if there is no current entry or its picture has no image. The picture is then left
  // out, but the spinner depends on `isWaiting` alone and can still show.
  const image = getCurrentHistory(history)?.standingImage.image;
  const openUpload = async () => {
    hapticImpact('light');
    const isOrdered = await context.push<boolean>(
      I2cSourceUploadRoute({
        isBeforeSignup: args.beforeUserRegistrationComplete,
        isEditingCharacter: args.sourceCharacter !== undefined,
      }),
    );
    // Only a true result closes the design page as well, passing `true` on to its opener.
    // Otherwise the user returns to the design as it was.
    if (isOrdered) context.close(true);
  };
  // The picture is drawn twice. The backdrop is inert and has an empty `alt`, so screen readers
  // and the keyboard meet only the scrollable one. While waiting, the old picture stays and is
  // marked as busy. Undo and redo need at least two entries, as there is nothing to step to with
  // one.
  return (
    <div className={styles.stage}>
      {image !== undefined && (
        <div className={styles.pictures} aria-busy={isWaiting}>
          <div className={styles.backdrop} inert>
            <DesignPicture image={image} alt="" />
          </div>
          <ScrollArea>
            <div className={styles.figure}>
              <DesignPicture image={image} alt={l10n.yourAnimeCharacter} />
            </div>
          </ScrollArea>
        </div>
      )}
      {isWaiting && (
        <div className={styles.waiting}>
          <AppCircularProgressIndicator radius={16} strokeWidth={4} />
        </div>
      )}
      {isRedoUndoAvailable && history.entries.length > 1 && (
        <RedoUndoButtons history={history} actions={actions} />
      )}
      {isImageToCharacterAvailable && (
        <div className={styles.fromImage}>
          <AppOutlinedButton
            text={l10n.reproduceFromImage}
            width={s(128)}
            height={s(24)}
            foregroundColor="var(--on-accent)"
            borderColor="transparent"
            backgroundColor="var(--gray-alpha-60)"
            onPressed={() => void openUpload()}
          />
        </div>
      )}
    </div>
  );
}

function RedoUndoButtons({ history, actions }: Pick<Props, 'history' | 'actions'>) {
  const names = useControlNames();
  // Each step carries its move as a function, so both buttons share one handler. The history given
  // here only decides which button is enabled; `actions.step` applies the move to the design's
  // stored history.
  const steps = [
    { name: names.undo, Icon: ArrowUUpLeftIcon, move: undo, isPossible: canUndo(history) },
    { name: names.redo, Icon: ArrowUUpRightIcon, move: redo, isPossible: canRedo(history) },
  ];
  return (
    <div className={styles.steps}>
      {steps.map(({ name, Icon, move, isPossible }) => (
        <button
          key={name}
          type="button"
          className={styles.step}
          aria-label={name}
          disabled={!isPossible}
          onClick={() => {
            hapticImpact('light');
            // Also drops a request that is pending or queued, so a change whose picture hasn't
            // arrived is given up and the spinner disappears.
            actions.step(move);
          }}
        >
          <Icon weight="bold" />
        </button>
      ))}
    </div>
  );
}
