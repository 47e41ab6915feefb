import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface ReviewPlugin {
  requestReview(): Promise<void>;
}

const shellReview = registerPlugin<ReviewPlugin>('InAppReview');

/** Only a store has a prompt for reviews. */
export function isReviewAvailable(): boolean {
  return inShell();
}

/** The system decides whether the prompt shows, and doesn't tell. */
export function requestReview(): Promise<void> {
  return shellReview.requestReview();
}
