import type { ReactNode } from 'react';
import { type Length, s } from '@/shared/themes/scale';
import type { Action } from '../buttons/use_busy_action';
import { AppDialog } from './app_dialog';
import styles from './app_two_choice_dialog.module.css';
import { DialogCancelButton, DialogConfirmButton } from './dialog_buttons';

export interface AppTwoChoiceDialogProps {
  readonly title: string;
  /** Must close the dialog itself: `dialog.close()`. */
  readonly onConfirm: Action;
  /** Closes the dialog by default. */
  readonly onCancel?: () => void;
  readonly isDestructive?: boolean;
  readonly isCancelLeft?: boolean;
  /** Replaces the message. */
  readonly content?: ReactNode;
  readonly message?: string;
  readonly messageAlign?: 'start' | 'center' | 'end';
  readonly messageFontSize?: Length;
  readonly confirmText?: string;
  readonly cancelText?: string;
  readonly confirmColor?: string;
  readonly cancelForegroundColor?: string;
  readonly cancelBorderColor?: string;
  readonly icon?: ReactNode;
  readonly iconColor?: string;
  readonly insetPadding?: Length;
}

/** A question with a confirm and a cancel button side by side. */
export function AppTwoChoiceDialog({
  title,
  onConfirm,
  onCancel,
  isDestructive = false,
  isCancelLeft = true,
  content,
  message,
  messageAlign = 'center',
  messageFontSize = s(12),
  confirmText,
  cancelText,
  confirmColor,
  cancelForegroundColor,
  cancelBorderColor,
  icon,
  iconColor,
  insetPadding = 0,
}: AppTwoChoiceDialogProps) {
  const body = content ?? message;
  const cancel = (
    <DialogCancelButton
      key="cancel"
      onPressed={onCancel}
      text={cancelText}
      foregroundColor={cancelForegroundColor}
      borderColor={cancelBorderColor}
    />
  );
  const confirm = (
    <DialogConfirmButton
      key="confirm"
      onPressed={onConfirm}
      isDestructive={isDestructive}
      text={confirmText}
      color={confirmColor}
    />
  );
  return (
    <AppDialog
      insetPadding={insetPadding}
      title={
        <span className={styles.title}>
          {icon && (
            <span className={styles.icon} style={{ color: iconColor }}>
              {icon}
            </span>
          )}
          <span className={styles.titleText}>{title}</span>
        </span>
      }
    >
      {body === undefined ? (
        <div className={styles.noBody} />
      ) : (
        <div
          className={styles.body}
          style={
            content === undefined
              ? { textAlign: messageAlign, fontSize: messageFontSize }
              : undefined
          }
        >
          {body}
        </div>
      )}
      <div className={styles.buttons}>{isCancelLeft ? [cancel, confirm] : [confirm, cancel]}</div>
    </AppDialog>
  );
}
