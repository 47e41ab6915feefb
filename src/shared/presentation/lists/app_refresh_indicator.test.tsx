// @vitest-environment happy-dom
import { cleanup, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { crashReporterProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { AppRefreshIndicator } from './app_refresh_indicator';

afterEach(cleanup);

// Follows a rejected `onRefresh` to both of its results: a text for the user and a record that
// isn't fatal.
test('a refresh that fails is told, and is no crash', async () => {
  const record = vi.fn();
  const failure = new Error('no connection');
  await renderPage(
    <AppRefreshIndicator onRefresh={() => Promise.reject(failure)}>list</AppRefreshIndicator>,
    [override(crashReporterProvider, { record, setCollection: () => {} })],
  );
  // The button calls the same `refresh` as a pull, so no gesture has to be simulated.
  await userEvent.click(screen.getByRole('button', { name: en.reload }));
  await screen.findByText(en.errorOccurred);
  // Comparing the whole list of calls also proves that the failure is recorded only once.
  expect(record.mock.calls).toEqual([[failure, { fatal: false }]]);
});
