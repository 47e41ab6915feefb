/*
 * Fetches the user's item bag over the app's HTTP client. Reading the answer happens inside
 * `resultOf` too, so it shares the request's error handling.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { ItemBag } from '../domain/item_bag';
import { readItemBag } from './item_bag_response';

export function requestItemBag(ref: Ref): Promise<Result<ItemBag>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => readItemBag(await client.get('ticket/itembag/?os_type=Android')));
}
