import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { type Length, s } from '@/shared/themes/scale';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import { AppOutlinedButton } from '../buttons/app_outlined_button';
import type { Action } from '../buttons/use_busy_action';
import { AppDialog } from './app_dialog';
import styles from './app_one_choice_dialog.module.css';

type ButtonType = 'outlinedButton' | 'elevatedButton';

export interface AppOneChoiceDialogProps {
  readonly title: string;
  readonly content: ReactNode;
  readonly buttonText: string;
  /** Closes the dialog by default. */
  readonly onPressed?: Action;
  readonly buttonType?: ButtonType;
  readonly isGradient?: boolean;
  readonly gradient?: string;
  readonly insetPadding?: Length;
  readonly contentPadding?: Length;
  readonly actionsPadding?: Length;
}

/** A message with one button. */
export function AppOneChoiceDialog({
  title,
  content,
  buttonText,
  onPressed,
  buttonType = 'elevatedButton',
  isGradient = false,
  gradient,
  insetPadding = `0 ${s(24)}`,
  contentPadding = `0 ${s(24)} ${s(8)}`,
  actionsPadding,
}: AppOneChoiceDialogProps) {
  const dialog = useBuildContext();
  const press = onPressed ?? (() => dialog.close());
  const button = { text: buttonText, width: '100%', height: s(40) };
  return (
    <AppDialog insetPadding={insetPadding} title={<span className={styles.title}>{title}</span>}>
      <div className={styles.body} style={{ padding: contentPadding }}>
        <div className={styles.content}>{content}</div>
      </div>
      <div className={styles.actions} style={{ margin: actionsPadding }}>
        {buttonType === 'elevatedButton' ? (
          <AppElevatedButton
            {...button}
            isGradient={isGradient}
            {...(gradient === undefined ? {} : { gradient })}
            onPressed={press}
          />
        ) : (
          <AppOutlinedButton {...button} onPressed={press} />
        )}
      </div>
    </AppDialog>
  );
}
