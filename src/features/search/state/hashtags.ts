/*
 * Provides the trending hashtags and those found for given words. A failed Result is thrown, so
 * that watchers see it as the provider's error and not as a value.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { requestHashtagSearch, requestTrendHashtags } from '../data/search_requests';

export const trendHashtagsProvider = asyncProvider(
  (ref) => requestTrendHashtags(ref).then(valueOrThrow),
  { name: 'trendHashtagsProvider' },
);

export const foundHashtagsProvider = family((words: string) =>
  asyncProvider((ref) => requestHashtagSearch(ref, words).then(valueOrThrow), {
    name: 'foundHashtagsProvider',
  }),
);
