import type { ReactNode, RefObject } from 'react';
import type { BuildContext } from '@/router';
import { s } from '@/shared/themes/scale';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import { ScaleDown } from '../layout/scale_down';
import { AvatarCreateTutorialBubble } from './avatar_create_tutorial_bubble';
import styles from './show_app_tutorial_coach_mark.module.css';
import { type ShownCoachMark, showCoachMark } from './show_coach_mark';
import { type NipLocation, SpeechBalloon } from './speech_balloon';

/** Lengths scale with the screen, except `radius`. */
export interface AppTutorialCoachMark {
  readonly target: RefObject<Element | null>;
  readonly targetAlign: 'bottom' | 'top';
  /** The radius of the spotlight's corners. */
  readonly radius: number;
  readonly text?: string;
  readonly content?: ReactNode;
  /** Called on a tap on the target or the button. */
  readonly onNext: () => void;
  readonly onOverlayTap?: () => void;
  readonly buttonText: string;
  readonly buttonWidth: number;
  /** Shows the text in a speech balloon. By default it is in a round bubble. */
  readonly balloon?: {
    readonly nipLocation: NipLocation;
    readonly width: number;
    readonly height: number;
    readonly contentPadding: number;
    readonly buttonSpacing: number;
    readonly buttonHeight: number;
  };
}

/** A round bubble for a button at the right end of the title bar. */
export const underHeadAction = {
  targetAlign: 'bottom',
  radius: 20,
  buttonWidth: 235,
} as const;

/** Explains one element when the user first sees it. */
export function showAppTutorialCoachMark(
  context: BuildContext,
  mark: AppTutorialCoachMark,
): ShownCoachMark {
  const { target, targetAlign, radius, onNext, onOverlayTap } = mark;
  const press = () => {
    void shown.close();
    onNext();
  };
  const leave = () => {
    void shown.close();
    onOverlayTap?.();
  };
  const shown = showCoachMark(context, {
    target: target.current!,
    radius,
    place: targetAlign,
    content: <Words mark={mark} onPressed={press} />,
    onTargetTap: press,
    onShadeTap: leave,
    onBack: leave,
  });
  return shown;
}

function Words({ mark, onPressed }: { mark: AppTutorialCoachMark; onPressed: () => void }) {
  const { text, content, buttonText, buttonWidth, balloon } = mark;
  const words = (
    <>
      {text && (
        <p className={styles.headline}>
          <ScaleDown>{text}</ScaleDown>
        </p>
      )}
      {content}
      <div style={{ marginTop: s(balloon?.buttonSpacing ?? 16) }}>
        <AppElevatedButton
          text={buttonText}
          fontSize={s(12)}
          width={s(buttonWidth)}
          height={s(balloon?.buttonHeight ?? 38)}
          onPressed={onPressed}
        />
      </div>
    </>
  );
  if (balloon === undefined) {
    return (
      <div className={styles.round}>
        <ScaleDown>
          <AvatarCreateTutorialBubble>{words}</AvatarCreateTutorialBubble>
        </ScaleDown>
      </div>
    );
  }
  const { nipLocation, width, height, contentPadding } = balloon;
  return (
    <SpeechBalloon
      nipLocation={nipLocation}
      width={s(width)}
      height={s(height)}
      padding={s(contentPadding)}
    >
      {words}
    </SpeechBalloon>
  );
}
