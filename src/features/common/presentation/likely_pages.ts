import { whenIdle } from '@/platform/idle';
import type { Unsubscribe } from '@/platform/listeners';
import type { BuildContext } from '@/router';
import type { RouteName } from '@/router/route';
import { delay } from '@/shared/utils/delay';

/** Where people go from the Create tab, the likeliest first. */
const likelyPages: readonly RouteName[] = [
  'HomeRoute',
  'PostRoute',
  'T2iGenerateRoute',
  'GenerateHistoryRoute',
  'ChatRoomListRoute',
  'NewMyUserRouteRoute',
  'PreviewPictureRoute',
  'ChatRoomRoute',
  // Without a connection it could not be fetched any more.
  'ErrorRoute',
];

/** Until then the first tab needs the network for its own lists and pictures. In milliseconds. */
const headStart = 1500;

/** Gets the code of the likely next pages, one at a time, while the client has nothing else to do. */
export function preloadLikelyPages({ router }: BuildContext): Unsubscribe {
  let isStopped = false;
  const preload = async () => {
    await delay(headStart);
    for (const name of likelyPages) {
      await whenIdle();
      if (isStopped) return;
      await router.app.table.definitions.get(name)?.load();
    }
  };
  // One failure ends it: a browser may not ask again for a file that it has once failed to get.
  preload().catch(() => {});
  return () => {
    isStopped = true;
  };
}
