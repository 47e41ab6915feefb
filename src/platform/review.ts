import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface ReviewPlugin {
  requestReview(): Promise<void>;
}

const shellReview = registerPlugin<ReviewPlugin>('InAppReview');

/** Only the store apps have a review prompt. */
export function isReviewAvailable(): boolean {
  return inShell();
}

/** The system decides whether to show the prompt, and doesn't report it. */
export function requestReview(): Promise<void> {
  return shellReview.requestReview();
}
