/*
 * Exposes the item bag as an async provider, turning a failed `Result` into a thrown error.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { requestItemBag } from '../data/item_bag_request';

export const itemBagStateProvider = asyncProvider(
  async (ref) => valueOrThrow(await requestItemBag(ref)),
  { name: 'itemBagStateProvider' },
);
