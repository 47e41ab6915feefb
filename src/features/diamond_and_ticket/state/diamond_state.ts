import { type AsyncValue, asyncProvider } from '@/state';
import { diamondRepositoryProvider } from '../data/diamond_repository';
import type { Diamond } from '../domain/diamond';

/** Nothing can be bought without a balance, so a failed request is repeated while it is shown. */
const retryTime = 3000;

/** The balance. Code that may have changed it invalidates this provider afterwards. */
export const asyncDiamondProvider = asyncProvider(
  async (ref) => {
    const balance = await ref.read(diamondRepositoryProvider).getDiamond();
    if (balance.ok) return balance.value;
    const retry = setTimeout(() => ref.invalidateSelf(), retryTime);
    ref.onDispose(() => clearTimeout(retry));
    throw balance.error;
  },
  { name: 'asyncDiamondProvider' },
);

/** The balance to show and calculate with: the last one during a refetch, none after a failure. */
export function knownBalance(balance: AsyncValue<Diamond>): Diamond | undefined {
  return balance.kind === 'error' ? undefined : balance.value;
}
