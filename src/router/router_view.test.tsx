// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { initialL10nProvider } from '@/shared/l10n/l10n_provider';
import { asyncProvider, Container, override } from '@/state';
import { ProviderScope, useWatch } from '@/state/react';
import { AppRouter } from './app_router';
import type { PageComponent } from './route';
import { RouterView } from './router_view';
import { FaqRoute, SettingsRoute } from './routes';

/**
 * Loads without trouble and fails only when rendered, so the two cases of the first test fail at
 * different stages: this one in React, the other in `load`.
 */
const Broken = () => {
  throw new Error('broken');
};

/**
 * Save shares the header with the way out, so a held layer can't simply make the whole header
 * inert: it has to go down into it and pick Save alone, while the input is taken as it is.
 */
const Form = () => (
  <>
    <header>
      <div data-way-out>
        <button type="button">Back</button>
      </div>
      <button type="button">Save</button>
    </header>
    <input />
  </>
);

/**
 * Starts with the settings page and opens a second one above it, whose `load` the test chooses. It
 * returns while that page may still be loading, so callers wait for its content themselves.
 */
async function openSecond(load: () => Promise<PageComponent>): Promise<AppRouter> {
  const definitions = new Map([
    [SettingsRoute.name, { load: async () => () => <p>Still here</p> }],
    [FaqRoute.name, { load }],
  ]);
  // Fixes the texts to English, so that the tests can look for `en.error` and the like.
  const container = new Container([override(initialL10nProvider, en)]);
  const root = new Set(definitions.keys());
  const router = new AppRouter({ definitions, root, tabs: [], tabHost: SettingsRoute }, container);
  await router.start([SettingsRoute]);
  render(
    <ProviderScope container={container}>
      <RouterView router={router} />
    </ProviderScope>,
  );
  void router.root.push(FaqRoute);
  return router;
}

// Without this, queries would also find what the test before has rendered.
afterEach(cleanup);

test.each<[string, () => Promise<PageComponent>]>([
  ['breaks', async () => Broken],
  ['cannot be fetched', () => Promise.reject(new Error('offline'))],
])('a page that %s says so, takes no other page along, and can be left', async (_, load) => {
  // React logs errors that a boundary catches, which would clutter the output of a passing test.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await openSecond(load);
  expect((await screen.findByRole('alert')).textContent).toBe(en.error);
  expect(screen.getByText('Still here')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await vi.waitFor(() => expect(screen.queryByRole('alert')).toBeNull());
});

test('a reload asks for the page again, and for the whole client if it can come and nothing is lost unasked', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const restart = vi.spyOn(location, 'reload').mockImplementation(() => {});
  const client = vi.spyOn(window, 'fetch').mockResolvedValue(new Response());
  const load = vi.fn(async (): Promise<PageComponent> => () => <p>Here after all</p>);
  // The opening and the first three reloads use up the four failures, so the fourth reload is the
  // first to get the page.
  for (let tries = 0; tries < 4; tries += 1) load.mockRejectedValueOnce(new Error('offline'));
  const { root } = await openSecond(load);
  const reload = async () =>
    fireEvent.click(await screen.findByRole('button', { name: en.reload }));
  // An unsaved text on the page below, which a restart of the whole client would lose.
  root.pages[0]!.context.form.declare('Half-written', '');
  // With the client itself out of reach, the first reload must not restart anything and ends at
  // the same error.
  client.mockRejectedValueOnce(new TypeError('offline'));
  await reload();
  await vi.waitFor(() => expect(client).toHaveBeenCalledOnce());
  await screen.findByText(en.error);
  await reload();
  await screen.findByText(en.editResetAlert);
  expect(restart).not.toHaveBeenCalled();
  // Pressing again after the warning counts as consent. As `restart` is a mock, the page survives
  // and can be reloaded once more.
  await reload();
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
  await reload();
  await screen.findByText('Here after all');
});

test('a page that is long in coming waits in its place, and asks once for what it shows', async () => {
  const ask = vi.fn(async () => 'Here at last');
  const answer = asyncProvider(ask);
  // Becomes the promise's `resolve` once the router calls `load`, so the test decides when the
  // page arrives.
  let arrive = (_: PageComponent) => {};
  await openSecond(() => new Promise((resolve) => (arrive = resolve)));
  await screen.findByRole('progressbar');
  arrive(() => <p>{useWatch(answer).value}</p>);
  await screen.findByText('Here at last');
  expect(ask).toHaveBeenCalledTimes(1);
});

test.each<[string, (router: AppRouter) => unknown]>([
  ['page', () => {}],
  ['dialog', ({ root }) => root.showModal(() => <Form />, { barrierDismissible: false })],
])(
  'a held %s shows it, and only its ways out are usable once Back works again',
  async (_, open) => {
    const router = await openSecond(async () => Form);
    await screen.findByText('Back');
    act(() => void open(router));
    // The dialog shows a second `Form` above the page's, hence the last entry here and the last
    // match in `last`.
    const { context } = router.root.entries.at(-1)!;
    const isUsable = (element: Element) => element.closest('[inert]') === null;
    const last = (text: string) => screen.getAllByText(text).at(-1)!;
    const back = last('Back');
    const others = [last('Save'), screen.getAllByRole('textbox', { hidden: true }).at(-1)!];

    // Collects the `resolve` of each step, so that the test ends the two halves of the held work
    // one by one.
    const steps: (() => void)[] = [];
    const step = () => new Promise<void>((done) => steps.push(done));
    await act(async () => void context.hold(context.check(step()).then(step)));
    expect([back, ...others].map(isUsable)).toEqual([true, false, false]);
    screen.getByRole('progressbar', { hidden: true });
    // Ends the checked half. In the second half Back is refused, so the whole layer is inert, its
    // way out included.
    await act(async () => steps[0]!());
    expect([back, ...others].map(isUsable)).toEqual([false, false, false]);
    await act(async () => steps[1]!());
    expect([back, ...others].map(isUsable)).toEqual([true, true, true]);
    expect(screen.queryByRole('progressbar')).toBeNull();
  },
);

test('a tap outside closes a held dialog once Back works again, also if it has no other way out', async () => {
  const router = await openSecond(async () => Form);
  await screen.findByText('Back');
  act(() => void router.root.showModal(() => null, { barrierDismissible: false }));
  const { context } = router.root.entries.at(-1)!;
  const tapOutside = () => fireEvent.click(document.querySelector('[data-barrier]')!);
  tapOutside();
  expect(context.mounted).toBe(true);
  // The promise never settles, so the dialog stays held, and that alone makes its barrier
  // clickable.
  await act(async () => void context.hold(context.check(new Promise(() => {}))));
  act(() => void tapOutside());
  expect(context.mounted).toBe(false);
});

test('Escape leaves a written text first, and is left to an input method', async () => {
  const router = await openSecond(async () => Form);
  await screen.findByText('Back');
  act(() => void router.root.showModal(() => <textarea defaultValue="Half a thought" />));
  const { context } = router.root.entries.at(-1)!;
  const field = screen.getByDisplayValue('Half a thought');
  field.focus();
  // The first two presses belong to an input method and change nothing. The third moves the focus
  // from the text to its parent, from where the fourth closes the dialog.
  const steps = [{ isComposing: true }, { keyCode: 229 }, {}, {}].map((kind) => {
    act(() => void fireEvent.keyDown(document.activeElement!, { key: 'Escape', ...kind }));
    return [document.activeElement === field, context.mounted];
  });
  expect(steps).toEqual([
    [true, true],
    [true, true],
    [false, true],
    [false, false],
  ]);
});
