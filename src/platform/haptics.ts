import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

export type ImpactStrength = 'light' | 'medium' | 'heavy';

interface HapticsPlugin {
  impact(options: { style: string }): Promise<void>;
  selectionStart(): Promise<void>;
  selectionChanged(): Promise<void>;
  selectionEnd(): Promise<void>;
  vibrate(): Promise<void>;
}

const shellHaptics = registerPlugin<HapticsPlugin>('Haptics');

/**
 * In a browser, only the length of a vibration can be set, in milliseconds. Some don't vibrate at
 * all.
 */
const impactLength: Record<ImpactStrength, number> = { light: 10, medium: 20, heavy: 35 };

export function hapticImpact(strength: ImpactStrength): void {
  if (inShell()) void shellHaptics.impact({ style: strength.toUpperCase() });
  else buzz(impactLength[strength]);
}

export function hapticSelection(): void {
  if (!inShell()) {
    buzz(5);
    return;
  }
  // The phone ignores a change outside of a selection. It handles the calls in their order.
  void shellHaptics.selectionStart();
  void shellHaptics.selectionChanged();
  void shellHaptics.selectionEnd();
}

export function vibrate(): void {
  if (inShell()) void shellHaptics.vibrate();
  else buzz(300);
}

function buzz(milliseconds: number): void {
  // Before the first touch a browser refuses to vibrate, and logs a warning each time.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(milliseconds);
}
