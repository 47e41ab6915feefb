import { useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { AppSwipeOverlay } from '@/shared/presentation/tutorial/app_swipe_overlay';
import { showApp1stGenerateTutorial } from '@/shared/presentation/tutorial/show_app_1st_generate_tutorial';
import { showAppTutorial } from '@/shared/presentation/tutorial/show_app_tutorial';
import { showAppTutorialCoachMark } from '@/shared/presentation/tutorial/show_app_tutorial_coach_mark';
import { useProviderRef } from '@/state/react';
import { drawnPicture } from '../drawn_pictures';
import { Specimen } from '../specimen';

export const title = 'Tutorials';

export function Section() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const target = useRef<HTMLDivElement>(null);
  const [isSwipeHintShown, setSwipeHintShown] = useState(false);
  const tell = (message: string) => () => showToast(context, ref, message);
  const showStep = (showButton: boolean) => () =>
    showApp1stGenerateTutorial(context, {
      target,
      text: 'Your choice will be reflected in the illustration.',
      nipLocation: 'top',
      targetAlign: 'bottom',
      showButton,
      height: 110,
      buttonText: context.l10n.next,
      onNext: tell('Next'),
      onSkip: tell('Skipped'),
    });
  const showReward = () =>
    showAppTutorialCoachMark(context, {
      target,
      targetAlign: 'bottom',
      radius: 8,
      text: 'Rewards for you',
      buttonText: context.l10n.gotIt,
      buttonWidth: 180,
      balloon: {
        nipLocation: 'top',
        width: 250,
        height: 128,
        contentPadding: 12,
        buttonSpacing: 8,
        buttonHeight: 38,
      },
      onNext: tell('Next'),
    });
  return (
    <>
      <Specimen name="What they point at">
        <div ref={target}>
          <TicketImage width={84} inverted />
        </div>
        <TicketImage width={84} inverted={false} disabled />
      </Specimen>
      <Specimen name="Coach marks">
        <AppOutlinedButton text="One step" onPressed={showStep(true)} />
        <AppOutlinedButton text="Without a button" onPressed={showStep(false)} />
        <AppOutlinedButton text="One target" onPressed={showReward} />
        {(['t2i2nd', 'i2i2nd', 'theme2nd'] as const).map((place) => (
          <AppOutlinedButton
            key={place}
            text={place}
            onPressed={() =>
              showAppTutorial(context, ref, {
                target,
                place,
                pictureAddress: drawnPicture(3).address,
                onStart: tell(place),
              })
            }
          />
        ))}
      </Specimen>
      <Specimen name="Swipe hint">
        <AppOutlinedButton text="Show" onPressed={() => setSwipeHintShown(true)} />
      </Specimen>
      <Specimen name="Failed part">
        <AppErrorReloadWidget onReload={tell('Again')} />
      </Specimen>
      {isSwipeHintShown && (
        <AppSwipeOverlay place="illustration" onClose={() => setSwipeHintShown(false)} />
      )}
    </>
  );
}
