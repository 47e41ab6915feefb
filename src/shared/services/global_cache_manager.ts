import { useSyncExternalStore } from 'react';
import { Listeners } from '@/platform/listeners';

/**
 * The browser caches pictures in memory and on disk. The client only decides when the picture at an
 * address has changed, and which pictures to preload.
 */
const renewals = new Map<string, number>();
let allRenewedAt: number | undefined;
const changes = new Listeners<void>();

export const globalCacheManager = {
  /**
   * Deletes no file: marks the picture at this address as replaced, so that it is loaded again
   * everywhere.
   */
  removeFile(url: string): void {
    renewals.set(url, Date.now());
    changes.emit();
  },

  emptyCache(): void {
    renewals.clear();
    allRenewedAt = Date.now();
    changes.emit();
  },
};

/** The address with which the browser loads the current version of the picture. */
function presentAddress(url: string): string {
  const renewedAt = renewals.get(url) ?? allRenewedAt;
  if (renewedAt === undefined || !url.startsWith('http')) return url;
  const address = new URL(url);
  address.searchParams.set('renewed', String(renewedAt));
  return address.href;
}

const subscribe = (observer: () => void) => changes.add(observer);

export function usePresentAddress(url: string): string {
  return useSyncExternalStore(subscribe, () => presentAddress(url));
}

interface Preload {
  readonly image: HTMLImageElement;
  readonly ratio: Promise<number | undefined>;
}

/** Only a picture that is referenced is sure to stay in memory. The most recently used is last. */
const preloads = new Map<string, Preload>();
const mostPreloads = 100;

/** Loads a picture in advance. Resolves with its aspect ratio, or with undefined if it fails. */
export function preloadPicture(url: string, priority: RequestPriority): Preload['ratio'] {
  if (url === '') return Promise.resolve(undefined);
  const address = presentAddress(url);
  const preload = preloads.get(address) ?? load(address, priority);
  preloads.delete(address);
  preloads.set(address, preload);
  if (preloads.size > mostPreloads) preloads.delete(preloads.keys().next().value!);
  return preload.ratio;
}

function load(address: string, priority: RequestPriority): Preload {
  const image = new Image();
  const ratio = new Promise<number | undefined>((settle) => {
    image.onload = () => settle(image.naturalWidth / image.naturalHeight || undefined);
    image.onerror = () => {
      preloads.delete(address);
      settle(undefined);
    };
  });
  image.fetchPriority = priority;
  image.src = address;
  return { image, ratio };
}

/** Whether the picture at this current address can be shown at once. */
export function isPreloaded(address: string): boolean {
  return preloads.get(address)?.image.complete ?? false;
}
