// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { watchLaunchFragment } from './launch_fragment';
import { onLink } from './links';
import { onQuickAction } from './quick_actions';

const reset = 'tarnvik://change_pw/?token=a+b&c=1';

function goTo(fragment: string): void {
  location.hash = fragment;
  dispatchEvent(new Event('hashchange'));
}

test('gives each link once and takes it out of the address at once', async () => {
  location.hash = `link=${encodeURIComponent(reset)}`;
  watchLaunchFragment();
  expect(location.href).not.toContain('token');
  const links: string[] = [];
  const stop = onLink((link) => links.push(link));
  await Promise.resolve();
  goTo('link=tarnvik%3A%2F%2Fp%2F987%2F');
  goTo('a-place-on-the-page');
  expect(location.hash).toBe('#a-place-on-the-page');
  stop();
  expect(links).toEqual([reset, 'tarnvik://p/987/']);
});

test('a link outlasts reloads until its page has opened', async () => {
  const links: string[] = [];
  const reload = async (open: () => Promise<void>) => {
    vi.resetModules();
    (await import('./launch_fragment')).watchLaunchFragment();
    (await import('./links')).onLink((link) => {
      links.push(link);
      return open();
    });
    await Promise.resolve();
  };
  location.hash = `link=${encodeURIComponent(reset)}`;
  await reload(() => new Promise(() => {}));
  await reload(async () => {});
  await reload(async () => {});
  expect(links).toEqual([reset, reset]);
});

test('a shortcut that started the client waits for its first listener', async () => {
  goTo('quick=create');
  const actions: string[] = [];
  onQuickAction((type) => actions.push(type));
  await Promise.resolve();
  onQuickAction((type) => actions.push(type));
  await Promise.resolve();
  expect(actions).toEqual(['create']);
});
