import { useSyncExternalStore } from 'react';

/**
 * The browser keeps the pictures, in memory and on disk, within its own limits. What is left to
 * the client is to say when the picture behind an address is another one.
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
