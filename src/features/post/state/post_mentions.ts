/*
 * Looks up the mentions in a caption, keyed by the caption's text, and turns a failed result into
 * a rejection.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { postMentionsRepositoryProvider } from '../data/post_mentions_repository';

export const postMentionsProvider = family((caption: string) =>
  asyncProvider(
    (ref) => ref.read(postMentionsRepositoryProvider).getMentions(caption).then(valueOrThrow),
    { name: 'postMentionsProvider' },
  ),
);
