import { asyncProvider } from '@/state';
import { requestItemBag } from '../data/item_bag_request';

export const itemBagStateProvider = asyncProvider(
  async (ref) => {
    const bag = await requestItemBag(ref);
    if (!bag.ok) throw bag.error;
    return bag.value;
  },
  { name: 'itemBagStateProvider' },
);
