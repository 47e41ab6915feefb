import type { RefObject } from 'react';
import { hapticImpact } from '@/platform/haptics';
import type { BuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import type { Ref } from '@/state';
import { SafeNetworkImage } from '../pictures/network_images';
import styles from './show_app_tutorial.module.css';
import {
  type AppTutorialCoachMark,
  showAppTutorialCoachMark,
} from './show_app_tutorial_coach_mark';
import type { ShownCoachMark } from './show_coach_mark';

/** The ways to make the second picture. */
type GeneratePageTutorialShowPlace = 't2i2nd' | 'i2i2nd' | 'theme2nd';

interface SecondPicture {
  readonly target: RefObject<Element | null>;
  readonly place: GeneratePageTutorialShowPlace;
  /** The picture that the user has made. */
  readonly pictureAddress: string;
  /** Opens what the tutorial has pointed at. A theme is chosen by the user. */
  readonly onStart: () => void;
}

type Look = Pick<AppTutorialCoachMark, 'targetAlign' | 'balloon'>;

const inBalloon = { contentPadding: 16, buttonSpacing: 16, buttonHeight: 38 };

const looks: Readonly<Record<GeneratePageTutorialShowPlace, Look>> = {
  t2i2nd: {
    targetAlign: 'bottom',
    balloon: { ...inBalloon, nipLocation: 'top', width: 221, height: 180 },
  },
  i2i2nd: { targetAlign: 'bottom' },
  theme2nd: {
    targetAlign: 'top',
    balloon: { ...inBalloon, nipLocation: 'bottom', width: 237, height: 150 },
  },
};

/** Shows the user a way to make the next picture, after the first one. */
export function showAppTutorial(
  context: BuildContext,
  ref: Ref,
  { target, place, pictureAddress, onStart }: SecondPicture,
): ShownCoachMark {
  const log = (step: string) =>
    ref.read(amplitudeServiceProvider).logEvent('show2ndPictureTutorial', {
      Place: `GeneratePageTutorialShowPlace.${place}`,
      Type: step,
    });
  log('Start');
  return showAppTutorialCoachMark(context, {
    ...looks[place],
    target,
    radius: 20,
    content: <Invitation place={place} pictureAddress={pictureAddress} />,
    buttonText: context.l10n.tutorialGenerateAvatarTry,
    buttonWidth: 180,
    onNext() {
      log('Complete');
      hapticImpact('light');
      onStart();
    },
  });
}

function Invitation({ place, pictureAddress }: Pick<SecondPicture, 'place' | 'pictureAddress'>) {
  const l10n = useL10n();
  if (place === 'theme2nd') {
    return <p className={styles.title}>{l10n.generate2ndTutorialThemeTitle}</p>;
  }
  const isFromText = place === 't2i2nd';
  const words = (
    <div className={styles.words}>
      <p className={styles.title}>
        {isFromText ? l10n.generate2ndTutorialT2iTitle : l10n.generate2ndTutorialI2iTitle}
      </p>
      <p className={styles.text}>
        {isFromText ? l10n.generate2ndTutorialT2iText : l10n.generate2ndTutorialI2iText}
      </p>
    </div>
  );
  if (isFromText) return words;
  return (
    <div className={styles.beside}>
      <div className={styles.picture}>
        <SafeNetworkImage url={pictureAddress} size={s(86)} />
      </div>
      {words}
    </div>
  );
}
