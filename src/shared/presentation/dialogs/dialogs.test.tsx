// @vitest-environment happy-dom
import { cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { memoryPreferences } from '@/platform/preferences';
import type { BuildContext } from '@/router';
import { useBuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { crashReporterProvider, documentsProvider } from '@/shared/services/device_providers';
import { formatDate } from '@/shared/utils/dates';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { AppTwoChoiceDialog } from './app_two_choice_dialog';
import { ContentReportDialog } from './content_report_dialog';
import { showAppDialog } from './show_app_dialog';

afterEach(cleanup);

let page: BuildContext;
function Page() {
  page = useBuildContext();
  return null;
}

test('a dialog closes itself, also when another one was opened above it', async () => {
  await renderPage(<Page />);
  let finishSaving = () => {};
  const saved = new Promise<void>((done) => {
    finishSaving = done;
  });
  const first = showAppDialog<string>(page, (dialog) => (
    <AppTwoChoiceDialog
      title="Save?"
      onConfirm={async () => {
        await saved;
        dialog.close('saved');
      }}
    />
  ));
  await userEvent.click(await screen.findByRole('button', { name: en.yes }));
  showAppDialog(page, () => <AppTwoChoiceDialog title="Something else" onConfirm={() => {}} />);
  await screen.findByRole('dialog', { name: 'Something else' });

  finishSaving();
  expect(await first.closed).toBe('saved');
  await waitFor(() => expect(screen.queryByText('Save?')).toBeNull());
  expect(screen.getByRole('dialog', { name: 'Something else' })).toBeTruthy();
});

test('the cancel button closes the dialog with no answer', async () => {
  await renderPage(<Page />);
  const dialog = showAppDialog(page, () => (
    <AppTwoChoiceDialog title="Save?" onConfirm={() => {}} />
  ));
  await userEvent.click(await screen.findByRole('button', { name: en.cancel }));
  expect(await dialog.closed).toBeUndefined();
});

test('a report keeps its text until it is stored, and the eleventh of a day is refused', async () => {
  const today = `report${formatDate(new Date(), 'yyyyMMdd')}`;
  const preferences = memoryPreferences({ [today]: 8 });
  const add = vi.fn(async () => 'id');
  await renderPage(<Page />, [
    override(preferenceProvider, preferences),
    override(documentsProvider, { add }),
    override(crashReporterProvider, { record: () => {}, setCollection: () => {} }),
  ]);
  const open = () =>
    showAppDialog(page, () => <ContentReportDialog type="post" pictureId={7} reporter="hana" />);
  const reason = () => screen.getByRole<HTMLTextAreaElement>('textbox');
  const send = async () => userEvent.click(screen.getByRole('button', { name: en.yes }));

  add.mockRejectedValueOnce(new Error('no connection'));
  const report = open();
  await userEvent.type(await screen.findByRole('textbox'), 'spam');
  await send();
  await screen.findByText(en.errorOccurred);
  expect(reason().value).toBe('spam');

  await send();
  await report.closed;
  expect(add).toHaveBeenLastCalledWith('UserReport', {
    picture_id: 7,
    comment_id: 'null',
    username: 'null',
    type: 'post',
    reason: 'spam',
    reporter: 'hana',
  });
  await screen.findByText(en.feedbackSubmitted);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

  open();
  await waitFor(() => expect(reason().value).toBe(''));
  await send();
  await screen.findByText(en.limitPosting('10'));
  expect(add).toHaveBeenCalledTimes(2);
});
