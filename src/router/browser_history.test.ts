// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { connectBrowserHistory } from './browser_history';

test('the return from a page that replaced the client gives back what Safari kept', async () => {
  const { router } = await renderPage(null);
  const stop = connectBrowserHistory(router);
  const dialog = router.root.showModal(() => null);
  await vi.waitFor(() => expect(history.state).toEqual({ depth: 1 }));
  const go = vi.spyOn(history, 'go').mockReturnValue();
  dialog.close();
  await vi.waitFor(() => expect(go).toHaveBeenCalledOnce());

  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  await vi.waitFor(() => expect(go.mock.calls).toEqual([[-1], [-1]]));
  stop();
});
