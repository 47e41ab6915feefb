import type { ReactElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AppRouter, type RouteName } from '@/router';
import { Container } from '@/state';
import { currentPIPViewKey, isFloatingPIPViewProvider } from './pip_state';
import { showPIPRoute } from './show_pip_route';

vi.stubGlobal('window', { innerWidth: 390, innerHeight: 844 });

const names: RouteName[] = ['HomeRoute', 'PreviewPictureRoute', 'EditRoute', 'OverlayRootRoute'];
const route = (name: RouteName) => ({ name, args: {} });
const settle = () => new Promise((resolve) => setTimeout(resolve));

let ref: Container;
let client: AppRouter;

beforeEach(async () => {
  ref = new Container();
  const definitions = new Map(names.map((name) => [name, { load: async () => () => null }]));
  const table = { definitions, root: new Set(names), tabs: [], tabHost: route('HomeRoute') };
  client = new AppRouter(table, ref);
  await client.start([route('HomeRoute')]);
});

async function float(name: RouteName, key: string) {
  void client.root.push(route(name));
  await settle();
  // A page that is generating something intercepts Back.
  client.root.top!.life.interceptors.add(() => true);
  void showPIPRoute(client.root.top!.context, ref, route(name), key);
  await settle();
}

function hosted() {
  const view = client.overlay.entries[0]!.render() as ReactElement<{ router: AppRouter }>;
  return view.props.router.root;
}

const pages = () => client.root.pages.map((page) => page.route.name);

test('a page leaves the client for the window, and Back closes the window only while it is large', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  expect(pages()).toEqual(['HomeRoute']);
  expect(client.overlay.entries).toHaveLength(1);
  expect(client.back()).toBe(false);

  ref.notifier(isFloatingPIPViewProvider).set(false);
  expect(client.backSteps).toBe(1);
  expect(client.back()).toBe(true);
  expect(client.overlay.entries).toHaveLength(0);
  expect(ref.read(currentPIPViewKey)).toBeUndefined();

  await float('PreviewPictureRoute', 'picture-1');
  expect(client.overlay.entries).toHaveLength(1);
});

test('the same key makes the window small again; another one replaces it', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  const [first] = client.overlay.entries;
  ref.notifier(isFloatingPIPViewProvider).set(false);
  // From a second page that shows the same as the window.
  await float('PreviewPictureRoute', 'picture-1');
  expect(ref.read(isFloatingPIPViewProvider)).toBe(true);
  expect(client.overlay.entries).toEqual([first]);
  expect(pages()).toEqual(['HomeRoute']);

  await float('EditRoute', 'picture-2');
  expect(client.overlay.entries).toHaveLength(1);
  expect(client.overlay.entries[0]).not.toBe(first);
  expect(ref.read(currentPIPViewKey)).toBe('picture-2');
});

test('a window with an edited picture outlives a restart, and goes for another one only when asked', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  const { context } = hosted().top!;
  context.form.declare('edited', '');
  await client.restart([route('HomeRoute')]);
  for (const isAgreed of [false, true]) {
    expect(context.mounted).toBe(true);
    await float('PreviewPictureRoute', 'picture-2');
    client.root.entries.findLast(({ kind }) => kind === 'modal')!.context.close(isAgreed);
    await settle();
  }
  expect(context.mounted).toBe(false);
  expect(ref.read(currentPIPViewKey)).toBe('picture-2');
});

test('a page that was opened in the window makes it small, with all that lies below', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  ref.notifier(isFloatingPIPViewProvider).set(false);
  void hosted().push(route('EditRoute'));
  await settle();
  void showPIPRoute(hosted().top!.context, ref, route('EditRoute'), 'picture-2');
  expect(ref.read(isFloatingPIPViewProvider)).toBe(true);
  expect(ref.read(currentPIPViewKey)).toBe('picture-2');
  expect(hosted().pages).toHaveLength(3);
});

test('what begins the client anew in the window replaces the client itself, and closes the window', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  const inWindow = hosted().top!.context;
  await inWindow.router.replaceAll([route('EditRoute')]);
  expect(pages()).toEqual(['EditRoute']);
  expect(client.overlay.entries).toHaveLength(0);
  expect(inWindow.mounted).toBe(false);
  // For instance a toast with the outcome.
  inWindow.overlay.insert(() => null);
  expect(client.overlay.entries).toHaveLength(1);
});

test('the window ends with the person who has opened it, also where they never log out', async () => {
  await float('PreviewPictureRoute', 'picture-1');
  ref.personComes({ isNewAccount: false });
  expect(client.overlay.entries).toHaveLength(0);
  expect(ref.read(currentPIPViewKey)).toBeUndefined();
});
