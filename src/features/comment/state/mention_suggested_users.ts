import { asyncProvider, family } from '@/state';
import { getSuggestedUsers } from '../data/get_suggested_users';

/** Who may be meant by the word after an "@". */
export const mentionSuggestedUsersProvider = family((word: string) =>
  asyncProvider(
    async (ref) => {
      if (word === '') return [];
      const users = await getSuggestedUsers(ref, word);
      if (!users.ok) throw users.error;
      return users.value;
    },
    { name: 'mentionSuggestedUsersProvider' },
  ),
);
