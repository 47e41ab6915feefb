import type { BuildContext } from '@/router';

/**
 * Leaves all pages of the client, or of its floating window, which closes, and shows the start of one
 * tab, at the earliest the home tab. What lies above the tabs stays under a window.
 */
export function navigateAfterPost(context: BuildContext, index = 0): void {
  const { app } = context.router;
  app.root.popToRoot();
  const tabs = app.client.root.pages[0]?.life.tabs;
  if (tabs === undefined) return;
  const home = tabs.tabs.findIndex(({ definition }) => definition.name === 'HomeRouterRoute');
  tabs.setActiveIndex(Math.max(index, home));
  tabs.activeStack.popToRoot();
}
