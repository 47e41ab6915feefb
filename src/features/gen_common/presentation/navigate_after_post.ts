import type { BuildContext } from '@/router';

/**
 * Closes all pages above the tabs, and the floating window if this is called from it. Then shows
 * the first page of a tab, which is the home tab or one after it. Called from the window, it leaves
 * the pages above the tabs open.
 */
export function navigateAfterPost(context: BuildContext, index = 0): void {
  context.endRoad();
  context.router.app.tabs?.openFirst(index);
}
