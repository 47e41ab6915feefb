import { asyncProvider, family } from '@/state';
import { postMentionsRepositoryProvider } from '../data/post_mentions_repository';

export const postMentionsProvider = family((caption: string) =>
  asyncProvider(
    async (ref) => {
      const mentions = await ref.read(postMentionsRepositoryProvider).getMentions(caption);
      if (!mentions.ok) throw mentions.error;
      return mentions.value;
    },
    { name: 'postMentionsProvider' },
  ),
);
