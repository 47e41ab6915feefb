import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Container } from '@/state';
import { AppRouter } from './app_router';
import type { BuildContext } from './build_context';
import type { RouteDefinition, RouteName, RouteTable } from './route';
import type { StackRouter } from './stack_router';
import { TabsRouter } from './tabs_router';

const Page = () => null;
const route = (name: RouteName, args: object = {}) => ({ name, args });
const slow = route('EditRoute');

let guardAnswer = true;
const screens: Readonly<Record<string, RouteDefinition>> = {
  RouteContainer: { load: async () => Page },
  HomeRoute: { load: async () => Page },
  ChatRoomListRoute: { load: async () => Page },
  PostRoute: { load: async () => Page },
  SettingsRoute: { load: async () => Page },
  [slow.name]: { load: () => new Promise((resolve) => setTimeout(resolve, 20, Page)) },
  DebugRoute: { load: async () => Page, guards: [() => guardAnswer] },
};
const table: RouteTable = {
  definitions: new Map(Object.entries(screens) as [RouteName, RouteDefinition][]),
  root: new Set(['RouteContainer', 'PostRoute', 'SettingsRoute', slow.name, 'DebugRoute']),
  tabHost: route('RouteContainer'),
  tabs: [
    {
      name: 'HomeRouterRoute',
      initial: route('HomeRoute'),
      routes: new Set(['HomeRoute', 'PostRoute']),
    },
    {
      name: 'ChatRouterRoute',
      initial: route('ChatRoomListRoute'),
      routes: new Set(['ChatRoomListRoute']),
    },
  ],
};

let router: AppRouter;
let root: StackRouter;
const names = (stack: StackRouter) => stack.pages.map((page) => page.route.name);
const loaded = (after = 0) => new Promise((resolve) => setTimeout(resolve, after));

async function openShell(activeIndex: number): Promise<TabsRouter> {
  await router.start([route('RouteContainer')]);
  const { life } = root.top!;
  const tabs = new TabsRouter(
    life,
    table.tabs.map((definition) => ({ definition, initial: definition.initial })),
    activeIndex,
  );
  life.tabs = tabs;
  await loaded();
  return tabs;
}

beforeEach(() => {
  router = new AppRouter(table, new Container());
  root = router.root;
  guardAnswer = true;
});

describe('where a page lands', () => {
  test.each([
    { tab: 0, opens: 'PostRoute', inTab: ['HomeRoute', 'PostRoute'], inRoot: ['RouteContainer'] },
    {
      tab: 1,
      opens: 'PostRoute',
      inTab: ['ChatRoomListRoute'],
      inRoot: ['RouteContainer', 'PostRoute'],
    },
    {
      tab: 0,
      opens: 'SettingsRoute',
      inTab: ['HomeRoute'],
      inRoot: ['RouteContainer', 'SettingsRoute'],
    },
  ] as const)('$opens from tab $tab', async ({ tab, opens, inTab, inRoot }) => {
    const tabs = await openShell(tab);
    void tabs.activeStack.push(route(opens));
    await loaded();
    expect(names(tabs.activeStack)).toEqual(inTab);
    expect(names(root)).toEqual(inRoot);
  });

  test('a tab that was never shown has no stack', async () => {
    const tabs = await openShell(1);
    expect(tabs.tabs.map((tab) => tab.stack !== undefined)).toEqual([false, true]);
  });

  test('an unknown route fails by name', async () => {
    await openShell(0);
    await expect(root.push(route('QRRoute'))).rejects.toThrow('QRRoute');
  });

  test('a guard keeps its page out', async () => {
    await openShell(0);
    guardAnswer = false;
    await expect(root.push(route('DebugRoute'))).resolves.toBeUndefined();
    expect(names(root)).toEqual(['RouteContainer']);
  });
});

describe('pages on their way in', () => {
  const post = (id: number) => route('PostRoute', { post: { id, tags: ['a'] }, onClose: () => {} });

  test('a second tap opens no second page, but other arguments do', async () => {
    await router.start([route('SettingsRoute')]);
    const answers = [root.push(post(1)), root.push(post(2)), root.push(post(1))];
    await loaded();
    const [, ...posts] = root.pages;
    expect(posts.map((page) => page.route.args)).toMatchObject([
      { post: { id: 1 } },
      { post: { id: 2 } },
    ]);
    for (const [index, { context }] of posts.entries()) context.close(index);
    expect(await Promise.all(answers)).toEqual([0, 1, 0]);
  });

  test.each([
    ['pushed', () => root.push(slow), ['SettingsRoute', slow.name, 'PostRoute']],
    ['begun with', () => root.replaceAll([slow]), [slow.name, 'PostRoute']],
  ])('a slow page that was %s lies below what came after it', async (_, openSlow, stack) => {
    await router.start([route('SettingsRoute')]);
    void openSlow();
    await expect(root.push(route('QRRoute'))).rejects.toThrow('QRRoute');
    void root.push(post(1));
    await vi.waitFor(() => expect(names(root)).toEqual(stack));
  });

  test.each([
    ['replaceAll', () => root.replaceAll([route('SettingsRoute')])],
    ['popToRoot', () => root.popToRoot()],
    ['popUntil', () => root.popUntil(({ name }) => name === 'SettingsRoute')],
  ])('%s calls them off, and they can be asked for again', async (_, clear) => {
    await router.start([route('SettingsRoute')]);
    const answer = root.push(slow);
    void clear();
    void root.push(slow);
    await expect(answer).resolves.toBeUndefined();
    await vi.waitFor(() => expect(names(root)).toEqual(['SettingsRoute', slow.name]));
  });

  test('Back has a step for each from the tap on, and calls it off', async () => {
    await router.start([route('SettingsRoute')]);
    let steps: number | undefined;
    router.subscribe(() => {
      steps = router.backSteps;
    });
    const answer = root.push(slow);
    expect(steps).toBe(1);
    expect(router.back()).toBe(true);
    expect(steps).toBe(0);
    await expect(answer).resolves.toBeUndefined();
    expect(names(root)).toEqual(['SettingsRoute']);

    void root.replace(slow);
    expect(steps).toBe(0);
  });

  test.each([
    ['first', () => root.replaceAll([slow])],
    ['replacing', () => root.replace(slow)],
  ])('popToRoot lets the %s page of the stack come', async (_, openSlow) => {
    await router.start([route('SettingsRoute')]);
    void openSlow();
    root.popToRoot();
    await vi.waitFor(() => expect(names(root)).toEqual([slow.name]));
  });
});

describe('closing', () => {
  test('a push resolves with the value its page is closed with', async () => {
    await openShell(0);
    const answer = root.push<string>(route('SettingsRoute'));
    await loaded();
    root.top?.context.close('saved');
    await expect(answer).resolves.toBe('saved');
  });

  test('a page closes itself, not what was opened above it', async () => {
    await openShell(0);
    void root.push(route('SettingsRoute'));
    await loaded();
    const settings = root.top!.context;
    void root.push(route('PostRoute'));
    await loaded();
    settings.close();
    expect(settings.mounted).toBe(false);
    expect(names(root)).toEqual(['RouteContainer', 'PostRoute']);
  });

  test('a page takes the dialogs over it along, and the last page stays', async () => {
    await openShell(0);
    void root.push(route('SettingsRoute'));
    await loaded();
    const dialog = root.showModal(() => null);
    root.top!.context.close();
    await expect(dialog.closed).resolves.toBeUndefined();
    root.top!.context.close();
    expect(names(root)).toEqual(['RouteContainer']);
  });

  test('popToRoot closes the dialogs over the first page, too, unless they must be answered', async () => {
    await openShell(0);
    const sheet = root.showModal(() => null);
    root.showModal(() => null, { backCloses: false });
    void root.push(route('SettingsRoute'));
    await loaded();
    root.popToRoot();
    await expect(sheet.closed).resolves.toBeUndefined();
    const left = root.entries.filter(({ phase }) => phase !== 'leaving');
    expect(left).toMatchObject([{ kind: 'page' }, { options: { backCloses: false } }]);
  });

  test('Back closes a page together with the pop-up that passes it on, in one step', async () => {
    await router.start([route('SettingsRoute'), route('PostRoute')]);
    const popUp = root.showModal(() => null, { passesBackOn: true });
    expect(router.backSteps).toBe(1);
    router.back();
    await popUp.closed;
    expect(names(root)).toEqual(['SettingsRoute']);
  });

  test('the pages of a tab go with the page that holds the tabs', async () => {
    const tabs = await openShell(0);
    const { context } = tabs.activeStack.top!;
    expect(context.mounted).toBe(true);
    await root.replaceAll([route('SettingsRoute')]);
    expect(context.mounted).toBe(false);
  });

  test('a page of a tab opens above a dialog, gives it back, and each handle closes its own', async () => {
    const tabs = await openShell(0);
    const first = root.showModal<number>(() => null);
    const second = root.showModal<number>(() => null);
    void tabs.activeStack.push(route('PostRoute'));
    await loaded();
    expect(router.back()).toBe(true);
    first.close(1);
    await expect(first.closed).resolves.toBe(1);
    expect(root.entries.filter((entry) => entry.phase !== 'leaving')).toHaveLength(2);
    router.back();
    await expect(second.closed).resolves.toBeUndefined();
  });

  test('Back leaves the tab first, then asks the page below', async () => {
    const tabs = await openShell(0);
    root.top!.life.interceptors.add(() => true);
    void tabs.activeStack.push(route('PostRoute'));
    await loaded();
    expect(router.backSteps).toBeGreaterThan(2);
    router.back();
    expect(names(tabs.activeStack)).toEqual(['HomeRoute']);
    // The first page stays, but the phone's shell may now leave the client.
    expect(router.back()).toBe(false);
    expect(names(root)).toEqual(['RouteContainer']);

    void root.push(route('SettingsRoute'));
    await loaded();
    root.top!.life.interceptors.add(() => {
      root.popToRoot();
      return true;
    });
    expect(router.back()).toBe(true);
    expect(names(root)).toEqual(['RouteContainer']);
  });
});

describe('a form that its user has touched', () => {
  const write = ({ form }: BuildContext, text = 'a fox') => form.declare(text, '');
  /** From a page with a half-written sheet, its user has gone on to two more. */
  async function openForm() {
    await openShell(0);
    void root.push(route('PostRoute', { post: 'with the sheet' }));
    void root.push(route('SettingsRoute'));
    await loaded();
    const sheet = root.showModal(() => null);
    const { context } = root.entries.at(-1)!;
    write(context);
    root.showModal(() => null);
    void root.pushPlain(route('PostRoute'));
    await loaded();
    return { sheet, context };
  }
  const left = () => root.entries.filter(({ phase }) => phase !== 'leaving').length;

  test.each([
    ['popToRoot', () => root.popToRoot()],
    ['popUntil', () => root.popUntil(({ name }) => name === 'RouteContainer')],
  ])('stays with all that lies below it at a %s', async (_, clear) => {
    const { sheet, context } = await openForm();
    context.form.markSent()();
    await clear();
    expect(context.isOnTop).toBe(true);
    const layers = left();
    router.back();
    await sheet.closed;
    expect(left()).toBe(layers - 1);
  });

  test('is also one that was sent as it opened, until that is accepted', async () => {
    await openShell(0);
    void root.push(route('SettingsRoute'));
    await loaded();
    const { form } = root.top!.context;
    const accept = form.markSent();
    root.popToRoot();
    expect(names(root)).toEqual(['RouteContainer', 'SettingsRoute']);
    accept();
    root.popToRoot();
    expect(names(root)).toEqual(['RouteContainer']);
  });

  test('goes with its person, also if it is touched until they are gone', async () => {
    const { context } = await openForm();
    router.ref.personLeaves();
    write(context, 'a fox and a hare');
    await router.restart([route('SettingsRoute')]);
    expect(names(root)).toEqual(['SettingsRoute']);
  });

  test.each([
    { change: 'is as it was sent', after: 'a fox', rest: ['RouteContainer'] },
    { change: 'was changed since', after: 'a hare', rest: ['RouteContainer', 'PostRoute'] },
  ])('ends with the road that it began if it $change', async ({ after, rest }) => {
    await openShell(0);
    void root.pushPlain(route('PostRoute'));
    await loaded();
    const order = root.top!.context;
    write(order);
    const accept = order.form.markSent();
    write(order, after);
    expect(accept()).toBe(after === 'a fox');
    void root.push(route('SettingsRoute'));
    await loaded();
    write(root.top!.context);
    root.top!.context.endRoad();
    expect(names(root)).toEqual(rest);
  });

  test('keeps the client from a restart, also in a tab', async () => {
    const tabs = await openShell(0);
    write(tabs.activeStack.top!.context);
    void root.pushPlain(route('PostRoute'));
    await loaded();
    await router.restart([route('SettingsRoute')]);
    expect(names(root)).toEqual(['RouteContainer', 'PostRoute']);
  });
});

test('a page or dialog opens only where it was asked for', async () => {
  const tabs = await openShell(0);
  const home = tabs.activeStack.top!.context;
  root.showModal(() => null);
  void home.push(route('SettingsRoute'));
  await loaded();
  expect(names(root)).toEqual(['RouteContainer', 'SettingsRoute']);
  const settings = root.top!.context;
  await home.push(route('PostRoute'));
  settings.close();
  await settings.push(route('PostRoute'));
  await settings.showModal(() => null).closed;
  tabs.setActiveIndex(1);
  await home.push(route('PostRoute'));
  await loaded();
  expect(names(root)).toEqual(['RouteContainer']);
  expect(names(tabs.activeStack)).toEqual(['ChatRoomListRoute']);
});

test.each([
  ['page', async () => void root.push(route('SettingsRoute'))],
  ['dialog', async () => void root.showModal(() => null)],
])('a %s refuses Back until its change is answered, but not for ever', async (_, open) => {
  await openShell(0);
  await open();
  await loaded();
  vi.useFakeTimers();
  const { context } = root.entries.at(-1)!;
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const change = context.hold(answered);
  expect([router.back(), context.mounted]).toEqual([true, true]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect([router.back(), context.mounted]).toEqual([true, false]);
  // Whoever has left by then is still told.
  expect(context.expectsOutcome).toBe(true);
  answer();
  await change;
  expect(context.expectsOutcome).toBe(false);
  vi.useRealTimers();
});

test.each([true, false])('asking whether to leave gives up a check: %s', async (asksToLeave) => {
  await openShell(0);
  void root.push(route('SettingsRoute'));
  await loaded();
  const { context } = root.top!;
  const warn = () => context.showModal(() => null).closed;
  const checked = context.hold(
    context.check(
      loaded()
        .then(warn)
        .then(() => 'fine'),
    ),
  );
  root.showModal(() => null, asksToLeave ? { asksToLeave: context } : {});
  await loaded();
  const dialogs = root.entries.filter(({ kind }) => kind === 'modal');
  expect(dialogs).toHaveLength(asksToLeave ? 1 : 2);
  dialogs[1]?.context.close();
  expect(await checked).toBe(asksToLeave ? undefined : 'fine');
});

test('Back gives up a change that is only being checked, and nobody hears of it again', async () => {
  await openShell(0);
  void root.push(route('SettingsRoute'));
  await loaded();
  const { context } = root.top!;
  const change = context.hold(context.check(loaded()).then(() => context.expectsOutcome));
  expect([context.isHeld, router.back(), context.mounted]).toEqual([true, true, false]);
  expect(await change).toBe(false);
});
