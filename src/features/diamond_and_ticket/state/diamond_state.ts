import { type AsyncValue, asyncProvider } from '@/state';
import { diamondRepositoryProvider } from '../data/diamond_repository';
import type { Diamond } from '../domain/diamond';

/** The balance. Whoever does something that may change it invalidates it afterwards. */
export const asyncDiamondProvider = asyncProvider(
  async (ref) => {
    const balance = await ref.read(diamondRepositoryProvider).getDiamond();
    if (!balance.ok) throw balance.error;
    return balance.value;
  },
  { name: 'asyncDiamondProvider' },
);

/** The balance to show and count with: the last one while it is asked for anew, none after a failure. */
export function knownBalance(balance: AsyncValue<Diamond>): Diamond | undefined {
  return balance.kind === 'error' ? undefined : balance.value;
}
