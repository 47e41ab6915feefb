import { assets } from '@/gen/assets';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import { ignoreNextClick } from '../gestures/ignore_next_click';
import styles from './app_swipe_overlay.module.css';
import { SpeechBalloon } from './speech_balloon';

type SwipePlace = 'avatar' | 'illustration';

interface Props {
  readonly place: SwipePlace;
  /** Removes the layer. */
  readonly onClose: () => void;
}

/**
 * Explains swiping, the first time that a screen with swipeable pages opens. Any touch closes it.
 */
export function AppSwipeOverlay({ place, onClose }: Props) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const log = (step: string) =>
    ref.read(amplitudeServiceProvider).logEvent('showSwipeTutorial', { Type: step });
  useOnMount(() => log('Start'));
  const close = () => {
    log('Complete');
    onClose();
  };
  return (
    <div
      className={styles.layer}
      role="dialog"
      aria-modal="true"
      aria-label={l10n.startNow}
      onPointerDown={() => {
        // The layer is gone when this touch ends, so its click would hit what was below.
        window.addEventListener('pointerup', ignoreNextClick, { once: true });
        close();
      }}
    >
      <img src={assets.onboarding.swipe.swipeOnboarding} alt="" className={styles.picture} />
      <SpeechBalloon nipLocation="top" width={s(250)} height={s(132)} padding={`${s(16)} ${s(12)}`}>
        <p className={styles.text}>
          {place === 'avatar' ? l10n.swipeAndCustomizeAvatar : l10n.swipeAndCustomizeIllustration}
        </p>
        <AppElevatedButton
          text={l10n.startNow}
          width="100%"
          height={s(38)}
          fontSize={s(12)}
          onPressed={close}
        />
      </SpeechBalloon>
    </div>
  );
}
