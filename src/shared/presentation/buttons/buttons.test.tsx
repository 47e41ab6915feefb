// @vitest-environment happy-dom
import { cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { crashReporterProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { AppElevatedButton } from './app_elevated_button';
import { AppIconButton } from './app_icon_button';
import { AppOutlinedButton } from './app_outlined_button';
import { AsyncTextButton } from './async_text_button';
import type { Action } from './use_busy_action';

afterEach(cleanup);

const record = vi.fn();
const crashReporter = override(crashReporterProvider, { record, setCollection: () => {} });

describe.each([
  ['AppElevatedButton', (action: Action) => <AppElevatedButton text="Send" onPressed={action} />],
  ['AppOutlinedButton', (action: Action) => <AppOutlinedButton text="Send" onPressed={action} />],
  ['AsyncTextButton', (action: Action) => <AsyncTextButton child="Send" onPressed={action} />],
  ['AppIconButton', (action: Action) => <AppIconButton icon="→" label="Send" onPressed={action} />],
])('%s', (_, build) => {
  test('runs its action once at a time and keeps its name meanwhile', async () => {
    let finish = () => {};
    const action = vi.fn(
      () =>
        new Promise<void>((done) => {
          finish = done;
        }),
    );
    await renderPage(build(action));
    const button = screen.getByRole('button', { name: 'Send' });
    await userEvent.dblClick(button);
    expect(action).toHaveBeenCalledTimes(1);
    expect(button.getAttribute('aria-disabled')).toBe('true');
    expect(screen.getByRole('button', { name: /Send/ })).toBe(button);
    finish();
    await waitFor(() => expect(button.getAttribute('aria-disabled')).toBe('false'));
  });

  test('is free again after a failure, which is reported', async () => {
    const failure = new Error('no connection');
    await renderPage(
      build(async () => {
        throw failure;
      }),
      [crashReporter],
    );
    const button = screen.getByRole('button', { name: 'Send' });
    await userEvent.click(button);
    expect((await screen.findByRole('alert')).textContent).toBe(en.errorOccurred);
    expect(record).toHaveBeenLastCalledWith(failure, { fatal: false });
    expect(button.getAttribute('aria-disabled')).toBe('false');
  });
});
