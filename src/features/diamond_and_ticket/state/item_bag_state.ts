/*
 * Loads the item bag and turns a failed result into a throw, so watchers get an error.
 */
import { asyncProvider } from '@/state';
import { diamondRepositoryProvider } from '../data/diamond_repository';

export const itemBagStateProvider = asyncProvider(
  async (ref) => {
    const bag = await ref.read(diamondRepositoryProvider).getItemBag();
    if (!bag.ok) throw bag.error;
    return bag.value;
  },
  { name: 'itemBagStateProvider' },
);
