import type { BuildContext } from '@/router';

/** Leaves all pages above the tabs and shows the start of one tab, at the earliest the home tab. */
export function navigateAfterPost(context: BuildContext, index = 0): void {
  const { app } = context.router;
  const { root } = app.host ?? app;
  root.popToRoot();
  const tabs = root.pages[0]?.life.tabs;
  if (tabs === undefined) return;
  const home = tabs.tabs.findIndex(({ definition }) => definition.name === 'HomeRouterRoute');
  tabs.setActiveIndex(Math.max(index, home));
  tabs.activeStack.popToRoot();
}
