// @vitest-environment happy-dom
import { act, cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import type { BuildContext } from '@/router';
import {
  selectedActiveTabStreamProvider,
  selectedTabNameProvider,
} from '@/shared/presentation/navigation/tab_state';
import type { Ref } from '@/state';
import { renderPage } from '@/testing/render_page';
import { showLoading } from './show_loading';

afterEach(cleanup);

test.each<[string, (context: BuildContext, ref: Ref) => void]>([
  ['its screen is left', (context) => context.close()],
  [
    'another tab is tapped',
    (_, ref) => ref.notifier(selectedTabNameProvider).set('HomeRouterRoute'),
  ],
  [
    'the same tab is tapped',
    (_, ref) => ref.read(selectedActiveTabStreamProvider).emit('HomeRouterRoute'),
  ],
])('the notice goes when %s', async (_, leave) => {
  const { router, container } = await renderPage(null);
  await act(async () => void router.root.push(router.root.top!.route));
  const { context } = router.root.top!;
  act(() => void showLoading(context, 'Checking'));
  expect(screen.queryByText('Checking')).not.toBeNull();
  act(() => leave(context, container));
  expect(screen.queryByText('Checking')).toBeNull();
});
