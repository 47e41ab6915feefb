/*
 * Starts a router on the real route table, but swaps each page's loader for an empty component, so
 * navigation can be tested without loading screens. The other fields of each definition are kept.
 */
import type { AppRoute } from '@/router';
import { AppRouter } from '@/router';
import { routeTable } from '@/router/route_table';
import type { Ref } from '@/state';

const EmptyPage = () => null;

/** The client's own stacks, guards and tabs, with empty pages. */
export async function startTestRouter(ref: Ref, firstRoute: AppRoute): Promise<AppRouter> {
  const definitions = new Map(
    [...routeTable.definitions].map(([name, definition]) => [
      name,
      { ...definition, load: async () => EmptyPage },
    ]),
  );
  const router = new AppRouter({ ...routeTable, definitions }, ref);
  await router.start([firstRoute]);
  return router;
}
