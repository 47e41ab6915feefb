import { useContext } from 'react';
import { CurrentPage } from './build_context';
import type { RouteName } from './route';
import type { PageLife } from './stack_entry';
import { TabsRouter } from './tabs_router';
import { useObservable } from './use_observable';

/**
 * Returns the calling page's tabs, created once. A tab is named by its router or by its first page.
 * The page opens on `initialName`, unless it was opened for a route of another tab.
 */
export function useTabs(names: readonly RouteName[], initialName: RouteName): TabsRouter {
  const page = useContext(CurrentPage);
  if (page === undefined) throw new Error('Only a page can have tabs');
  page.tabs ??= createTabs(page, names, initialName);
  return useObservable(page.tabs);
}

function createTabs(
  page: PageLife,
  names: readonly RouteName[],
  initialName: RouteName,
): TabsRouter {
  const { stack, pendingTab } = page;
  const tabs = names.map((name) => {
    const definition = stack.app.table.tabs.find(
      (tab) => tab.name === name || tab.initial.name === name,
    );
    if (definition === undefined) throw new Error(`There is no tab ${name}`);
    const isPending = definition.name === pendingTab?.name;
    return { definition, initial: isPending ? pendingTab.route : definition.initial };
  });
  const pending = tabs.findIndex(({ definition }) => definition.name === pendingTab?.name);
  return new TabsRouter(page, tabs, pending >= 0 ? pending : names.indexOf(initialName));
}
