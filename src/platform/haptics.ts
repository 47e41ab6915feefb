import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

export type ImpactStrength = 'light' | 'medium' | 'heavy';

interface HapticsPlugin {
  impact(options: { style: string }): Promise<void>;
  selectionChanged(): Promise<void>;
  vibrate(): Promise<void>;
}

const shellHaptics = registerPlugin<HapticsPlugin>('Haptics');

/** A browser only knows for how long to buzz, in milliseconds; some have no buzz at all. */
const impactLength: Record<ImpactStrength, number> = { light: 10, medium: 20, heavy: 35 };

export function hapticImpact(strength: ImpactStrength): void {
  if (inShell()) void shellHaptics.impact({ style: strength.toUpperCase() });
  else buzz(impactLength[strength]);
}

export function hapticSelection(): void {
  if (inShell()) void shellHaptics.selectionChanged();
  else buzz(5);
}

export function vibrate(): void {
  if (inShell()) void shellHaptics.vibrate();
  else buzz(300);
}

function buzz(milliseconds: number): void {
  // Before the first touch a browser refuses, and says so on the console each time.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(milliseconds);
}
