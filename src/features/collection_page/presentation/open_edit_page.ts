import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import type { BuildContext } from '@/router';
import { EditPostCollectionRoute } from '@/router/routes';

/** Opens the form, and closes the collection's own page if the collection is deleted there. */
export async function openEditPage(
  context: BuildContext,
  postCollection: PostCollection,
): Promise<void> {
  const outcome = await context.push<'deleted'>(EditPostCollectionRoute({ postCollection }));
  if (outcome === 'deleted') context.close();
}
