import { useSyncExternalStore } from 'react';

/**
 * The browser keeps the pictures, in memory and on disk, within its own limits. What is left to
 * the client is to say when the picture behind an address is another one, and which to have ready.
 */
const renewals = new Map<string, number>();
const observers = new Set<() => void>();
let allRenewedAt: number | undefined;

function changed(): void {
  for (const observer of observers) observer();
}

export const globalCacheManager = {
  /** The picture at this address has been replaced: it is loaded anew wherever it shows. */
  removeFile(url: string): void {
    renewals.set(url, Date.now());
    changed();
  },

  emptyCache(): void {
    renewals.clear();
    allRenewedAt = Date.now();
    changed();
  },
};

/** The address under which the browser finds the present picture. */
function presentAddress(url: string): string {
  const renewedAt = renewals.get(url) ?? allRenewedAt;
  if (renewedAt === undefined || !url.startsWith('http')) return url;
  const address = new URL(url);
  address.searchParams.set('renewed', String(renewedAt));
  return address.href;
}

function subscribe(observer: () => void): () => void {
  observers.add(observer);
  return () => observers.delete(observer);
}

export function usePresentAddress(url: string): string {
  return useSyncExternalStore(subscribe, () => presentAddress(url));
}

interface Preload {
  readonly image: HTMLImageElement;
  readonly ratio: Promise<number | undefined>;
}

/** Only a picture that something holds is sure to be there at once. The last used stands last. */
const preloads = new Map<string, Preload>();
const mostPreloads = 100;

/** Loads a picture ahead of its showing. Gives its width through its height, unless it fails. */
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

/** Whether the picture at this present address shows without a wait. */
export function isPreloaded(address: string): boolean {
  return preloads.get(address)?.image.complete ?? false;
}
