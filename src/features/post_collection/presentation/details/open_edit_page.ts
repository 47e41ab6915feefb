import type { BuildContext } from '@/router';
import { EditPostCollectionRoute } from '@/router/routes';
import type { PostCollection } from '../../domain/post_collection';

/** For a collection's own page, which goes when the collection is deleted there. */
export async function openEditPage(
  context: BuildContext,
  postCollection: PostCollection,
): Promise<void> {
  const outcome = await context.router.push<'deleted'>(EditPostCollectionRoute({ postCollection }));
  if (outcome === 'deleted') context.close();
}
