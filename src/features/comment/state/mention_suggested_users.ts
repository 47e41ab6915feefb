import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { getSuggestedUsers } from '../data/get_suggested_users';

/** People who match the word after an "@". */
export const mentionSuggestedUsersProvider = family((word: string) =>
  asyncProvider(
    async (ref) => (word === '' ? [] : valueOrThrow(await getSuggestedUsers(ref, word))),
    { name: 'mentionSuggestedUsersProvider' },
  ),
);
