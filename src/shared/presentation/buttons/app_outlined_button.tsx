import type { ReactNode } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { type Length, s } from '@/shared/themes/scale';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import { ScaleDown } from '../layout/scale_down';
import styles from './app_outlined_button.module.css';
import { type Action, useBusyAction } from './use_busy_action';

export interface AppOutlinedButtonProps {
  readonly text?: string;
  /** Without it the button is disabled. */
  readonly onPressed?: Action | undefined;
  readonly width?: Length;
  readonly height?: Length;
  readonly fontSize?: Length;
  readonly foregroundColor?: string;
  /** The accent colour unless given. */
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

/** The outlined pill button. An asynchronous action gives haptic feedback and keeps it busy. */
export function AppOutlinedButton({
  text,
  onPressed,
  width,
  height = 48,
  fontSize = s(14),
  foregroundColor,
  borderColor,
  backgroundColor,
  padding,
  icon,
  isIconLeading = false,
  child,
  label,
}: AppOutlinedButtonProps) {
  const { isBusy, run } = useBusyAction(() => {
    const work = onPressed?.();
    if (work instanceof Promise) hapticImpact('medium');
    return work;
  });
  const gap = <span className={styles.gap} />;
  return (
    <button
      type="button"
      className={styles.button}
      style={{
        width,
        height,
        padding,
        fontSize,
        color: foregroundColor,
        borderColor,
        background: backgroundColor,
      }}
      disabled={onPressed === undefined}
      aria-disabled={isBusy}
      aria-busy={isBusy}
      aria-label={label}
      onClick={run}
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
