import type { ReactNode } from 'react';
import { type Length, s } from '@/shared/themes/scale';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import { ScaleDown } from '../layout/scale_down';
import styles from './app_outlined_button.module.css';
import { type Action, useBusyAction } from './use_busy_action';

export interface AppOutlinedButtonProps {
  readonly text?: string;
  /** Runs without a busy state. */
  readonly onPressed?: (() => void) | undefined;
  /** Runs with a busy state, in place of `onPressed`. */
  readonly onPressedAsync?: Action | undefined;
  readonly width?: Length;
  readonly height?: Length;
  /** The size of the label before it grows with the screen. */
  readonly fontSize?: number;
  readonly foregroundColor?: string;
  readonly borderColor?: string;
  readonly backgroundColor?: string;
  readonly padding?: Length;
  readonly icon?: ReactNode;
  readonly isIconLeading?: boolean;
  /** Replaces the label and the icon. */
  readonly child?: ReactNode;
  /** What a screen reader calls a button that shows no text. */
  readonly label?: string;
}

/** The outlined pill button. */
export function AppOutlinedButton({
  text,
  onPressed,
  onPressedAsync,
  width,
  height = 48,
  fontSize = 14,
  foregroundColor,
  borderColor = onPressed === undefined ? '#9e9e9e' : undefined,
  backgroundColor,
  padding,
  icon,
  isIconLeading = false,
  child,
  label,
}: AppOutlinedButtonProps) {
  const { isBusy, run } = useBusyAction(onPressedAsync, { hasHaptic: true });
  const gap = <span className={styles.gap} />;
  return (
    <button
      type="button"
      className={styles.button}
      style={{
        width,
        height,
        padding,
        fontSize: s(fontSize),
        color: foregroundColor,
        borderColor,
        background: backgroundColor,
      }}
      disabled={onPressed === undefined && onPressedAsync === undefined}
      aria-disabled={isBusy}
      aria-busy={isBusy}
      aria-label={label}
      onClick={onPressedAsync === undefined ? onPressed : run}
    >
      <span className={styles.content}>
        <ScaleDown>
          {child ?? (
            <>
              {isIconLeading && icon}
              {isIconLeading && icon && gap}
              {text}
              {!isIconLeading && icon && text !== undefined && gap}
              {!isIconLeading && icon}
            </>
          )}
        </ScaleDown>
      </span>
      {isBusy && (
        <span className={styles.busy}>
          <AppCircularProgressIndicator radius={12} strokeWidth={4} />
        </span>
      )}
    </button>
  );
}
