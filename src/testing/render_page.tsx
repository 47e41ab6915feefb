/*
 * Mounts a component behind a real router and container, so that it can use providers and
 * navigation as on a page. The body becomes the only route, which is started before rendering, and
 * the caller gets the router and container to drive the test further.
 */
import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { en } from '@/gen_l10n/en';
import { memoryPreferences } from '@/platform/preferences';
import { type AppRoute, AppRouter } from '@/router';
import { RouterView } from '@/router/router_view';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import { Container, type Override, override } from '@/state';
import { ProviderScope } from '@/state/react';

/** Renders a component as a page, with a router and English texts. */
export async function renderPage(
  body: ReactNode,
  overrides: readonly Override[] = [],
): Promise<{ readonly router: AppRouter; readonly container: Container }> {
  const container = new Container([
    override(preferenceProvider, memoryPreferences()),
    override(initialL10nProvider, en),
    ...overrides,
  ]);
  const page: AppRoute = { name: 'HomeRoute', args: {} };
  // The single route is at once the root and the tab host, with no tabs beside it.
  const router = new AppRouter(
    {
      definitions: new Map([
        [page.name, { load: async () => () => <div data-testid="page">{body}</div> }],
      ]),
      root: new Set([page.name]),
      tabs: [],
      tabHost: page,
    },
    container,
  );
  await router.start([page]);
  render(
    <ProviderScope container={container}>
      <RouterView router={router} />
    </ProviderScope>,
    { reactStrictMode: true },
  );
  // The page's code loads asynchronously, so the first render may not show it yet. Waiting here
  // lets callers query the body at once, and rejects if it never appears.
  await screen.findByTestId('page');
  return { router, container };
}
