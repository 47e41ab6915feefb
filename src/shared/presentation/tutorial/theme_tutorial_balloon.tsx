import { type Length, s } from '@/shared/themes/scale';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import { type NipLocation, SpeechBalloon } from './speech_balloon';
import styles from './theme_tutorial_balloon.module.css';

interface Props {
  readonly text: string;
  readonly nipLocation?: NipLocation;
  readonly nipOffset?: Length | undefined;
  readonly height?: Length | undefined;
  /** The balloon has no button by default. */
  readonly button?: { readonly text: string; readonly onPressed: () => void } | undefined;
}

/** The text of a tutorial's step. */
export function ThemeTutorialBalloon({
  text,
  nipLocation = 'top',
  nipOffset,
  height = s(70),
  button,
}: Props) {
  return (
    <SpeechBalloon
      nipLocation={nipLocation}
      nipOffset={nipOffset}
      width={s(340)}
      height={height}
      padding={s(8)}
    >
      <p className={styles.text}>{text}</p>
      {button && (
        <AppElevatedButton
          text={button.text}
          fontSize={s(12)}
          width={s(179)}
          height={s(38)}
          onPressed={button.onPressed}
        />
      )}
    </SpeechBalloon>
  );
}
