import { whenIdle } from '@/platform/idle';
import type { Unsubscribe } from '@/platform/listeners';
import type { BuildContext } from '@/router';
import type { RouteName } from '@/router/route';
import { delay } from '@/shared/utils/delay';

/** The pages most often opened from the Create tab, most likely first. */
const likelyPages: readonly RouteName[] = [
  'HomeRoute',
  'PostRoute',
  'T2iGenerateRoute',
  'GenerateHistoryRoute',
  'ChatRoomListRoute',
  'NewMyUserRouteRoute',
  'PreviewPictureRoute',
  'ChatRoomRoute',
];

/** In milliseconds. Until then the first tab needs the network for its own lists and pictures. */
const headStart = 1500;

/** Preloads the code of the most likely next pages, one at a time, while the client is idle. */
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
  // Stops at the first failure: a browser may not retry a module that has failed to load.
  preload().catch(() => {});
  return () => {
    isStopped = true;
  };
}
