import { Capacitor, registerPlugin } from '@capacitor/core';

interface InAppReviewPlugin {
  requestReview(): Promise<void>;
}

const shellReview = registerPlugin<InAppReviewPlugin>('InAppReview');

/** Only the phones' stores have a review prompt; a browser never shows one. */
export function isReviewAvailable(): boolean {
  return Capacitor.isPluginAvailable('InAppReview');
}

export async function requestReview(): Promise<void> {
  await shellReview.requestReview();
}
