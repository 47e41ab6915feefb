import type { ReactNode } from 'react';
import { type Length, s } from '@/shared/themes/scale';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import { ScaleDown } from '../layout/scale_down';
import styles from './app_elevated_button.module.css';
import { type Action, useBusyAction } from './use_busy_action';

export interface AppElevatedButtonProps {
  readonly text?: string;
  /** Without it the button is disabled. */
  readonly onPressed?: Action | undefined;
  /** The accent colour unless given. */
  readonly color?: string;
  readonly isGradient?: boolean;
  readonly gradient?: string;
  /** Replaces the icon and the label. */
  readonly child?: ReactNode;
  readonly icon?: ReactNode;
  readonly iconSize?: Length;
  readonly width?: Length;
  readonly height?: Length;
  readonly fontSize?: Length;
  readonly firstLetterFontSize?: Length;
  readonly waitSeconds?: number;
  /** False for an action that changes nothing, but opens or loads something. */
  readonly holds?: boolean;
  readonly padding?: Length;
  /** What a screen reader calls a button whose child shows no text. */
  readonly label?: string;
}

const brandGradient = 'linear-gradient(to bottom right, var(--brand-500), #4008b7)';

/**
 * The filled primary button, which confirms or submits. While its action runs, it is busy, and its
 * page or dialog is held.
 */
export function AppElevatedButton({
  text = '',
  onPressed,
  color = 'var(--primary)',
  isGradient = false,
  gradient = brandGradient,
  child,
  icon,
  iconSize = s(20),
  width,
  height = 48,
  fontSize = s(14),
  firstLetterFontSize,
  waitSeconds = 0,
  holds = true,
  padding = `0 ${s(12)}`,
  label,
}: AppElevatedButtonProps) {
  const { isBusy, run } = useBusyAction(onPressed, { hasHaptic: true, holds, waitSeconds });
  const isDisabled = onPressed === undefined;
  const background = isGradient ? gradient : color;
  return (
    <button
      type="button"
      className={styles.button}
      style={{ width, height, padding, fontSize, background: isDisabled ? undefined : background }}
      disabled={isDisabled}
      aria-disabled={isBusy}
      aria-busy={isBusy}
      aria-label={label}
      onClick={run}
    >
      <span className={styles.content}>
        <ScaleDown>
          {child ?? (
            <>
              {icon && (
                <span className={styles.icon} style={{ fontSize: iconSize }}>
                  {icon}
                </span>
              )}
              <Label text={text} firstLetterFontSize={firstLetterFontSize} />
            </>
          )}
        </ScaleDown>
      </span>
      {isBusy && (
        <span className={styles.busy}>
          <AppCircularProgressIndicator radius={12} strokeWidth={4} color="var(--on-accent)" />
        </span>
      )}
    </button>
  );
}

function Label(props: { text: string; firstLetterFontSize: Length | undefined }) {
  const { text, firstLetterFontSize } = props;
  if (firstLetterFontSize === undefined) return text;
  const [first = ''] = text;
  return (
    <span>
      <span style={{ fontSize: firstLetterFontSize }}>{first}</span>
      {text.slice(first.length)}
    </span>
  );
}
