import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

/** The price of one text-to-image picture, as stored at the last start. */
export function getConsumptionDiamond(ref: Ref): number {
  return ref.read(preferenceProvider).getInt('diamond') ?? 0;
}

export async function saveConsumptionDiamond(ref: Ref, price: number): Promise<void> {
  await ref.read(preferenceProvider).set('diamond', price);
}
