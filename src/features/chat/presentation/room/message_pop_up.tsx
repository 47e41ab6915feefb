/*
 * Opens a modal over the chat room that redraws the pressed reply at its place and puts a balloon
 * with the actions beside it. The balloon offers copying and, if `onEdit` is given, editing. The
 * position is measured from the real bubble, which stays in the list underneath, and is measured
 * again when the layout around it changes.
 */
import { CopySimpleIcon } from '@phosphor-icons/react/dist/csr/CopySimple';
import { PencilSimpleLineIcon } from '@phosphor-icons/react/dist/csr/PencilSimpleLine';
import { type CSSProperties, useEffect, useState } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { controlNamesOf } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { copyText } from '@/shared/presentation/copy_text';
import { SpeechBalloon } from '@/shared/presentation/tutorial/speech_balloon';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './message_pop_up.module.css';
import rows from './message_rows.module.css';

interface Props {
  /** The bubble that was pressed. */
  readonly bubble: HTMLElement;
  readonly text: string;
  /** Undefined if the reply can't be corrected. */
  readonly onEdit: (() => void) | undefined;
}

/** Highlights a reply above the dimmed room, with the actions for it. */
export function showMessagePopUp(context: BuildContext, props: Props): void {
  const label = controlNamesOf(context.l10n).actions;
  context.showModal(() => <MessageSettingsPopUp {...props} />, {
    placement: 'fill',
    passesBackOn: true,
    label,
  });
}

function MessageSettingsPopUp({ bubble, text, onEdit }: Props) {
  const popUp = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { left, top, width, height } = useBoxOf(bubble);
  // Puts the balloon on the side with more room. In a height of 800, a bubble with top 100 and
  // height 60 has its centre at 130, above 400, so the balloon goes below it. With top 600 the
  // centre is at 630 and it goes above.
  const isBelow = top + height / 2 < popUp.size.height / 2;

  // Closes first, so that the correction, which moves the focus to the composer's field, starts
  // after the pop-up was told to go.
  const edit = () => {
    popUp.close();
    onEdit?.();
  };
  const copy = () => {
    popUp.close();
    return copyText(popUp, ref, text);
  };
  // The copy of the bubble is hidden from screen readers, since it is just decoration. The
  // balloon's height allows 42 for each action, hence 84 with editing and 42 without.
  return (
    <>
      <div className={styles.lit} style={{ left, top, width }} aria-hidden="true">
        <p className={rows.replyBubble}>{text}</p>
      </div>
      <div
        className={isBelow ? styles.below : styles.above}
        style={{ left, '--top': `${top}px`, '--bottom': `${top + height}px` } as CSSProperties}
      >
        <SpeechBalloon
          nipLocation={isBelow ? 'top' : 'bottom'}
          nipOffset={s(-80)}
          width={s(213)}
          height={s(onEdit ? 84 : 42)}
        >
          {onEdit && (
            <button type="button" className={styles.action} onClick={edit}>
              {l10n.editMessage}
              <PencilSimpleLineIcon weight="bold" />
            </button>
          )}
          <button type="button" className={styles.action} onClick={copy}>
            {l10n.copyMessage}
            <CopySimpleIcon weight="bold" />
          </button>
        </SpeechBalloon>
      </div>
    </>
  );
}

/** The position of the bubble, which moves when the pop-up closes the keyboard. */
function useBoxOf(bubble: HTMLElement): DOMRect {
  const [box, setBox] = useState(() => bubble.getBoundingClientRect());
  // A ResizeObserver reports changes of size, not of position, so watching the bubble itself would
  // miss a move. Its surroundings are watched instead.
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      // A bubble that has left the document measures as all zeros. Keeping the last box stops the
      // pop-up from jumping to the corner.
      if (bubble.isConnected) setBox(bubble.getBoundingClientRect());
    });
    for (const around of [bubble.closest('main'), bubble.closest('ul')]) {
      if (around) observer.observe(around);
    }
    return () => observer.disconnect();
  }, [bubble]);
  return box;
}
