// @vitest-environment happy-dom
import { act, cleanup, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { AppException } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { characterRepositoryProvider } from '../data/character_repository';
import { emptyCharacterDetail } from '../domain/character_detail';
import { WithDetail } from './with_detail';

// The queries search the whole document, so a page left over from one test would be found by the
// next.
afterEach(cleanup);

test('a character that cannot be fetched ends the wait, and can be requested again', async () => {
  const getCharacterDetail = vi.fn();
  // This failure turns the empty details into the failed ones, which replaces the progress
  // indicator with the reload widget.
  getCharacterDetail.mockResolvedValue(failure(AppException.fromRawException('not found')));
  await renderPage(<WithDetail characterId={7}>{({ avatarName }) => avatarName}</WithDetail>, [
    override(characterRepositoryProvider, { getCharacterDetail } as never),
  ]);
  await vi.waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

  const hotaru = { ...emptyCharacterDetail, characterId: 7, avatarName: 'Hotaru' };
  // Set before the click, since the reload fetches with whatever the mock answers at that time.
  getCharacterDetail.mockResolvedValue(success(hotaru));
  await userEvent.click(screen.getAllByRole('button', { name: en.reload }).at(-1)!);
  await screen.findByText('Hotaru');
});

test('a character is read again when its user returns, once for all its pages, and a failure keeps it', async () => {
  const hotaru = { ...emptyCharacterDetail, characterId: 7, avatarName: 'Hotaru' };
  const getCharacterDetail = vi.fn().mockResolvedValue(success(hotaru));
  // Both copies use the same id and therefore the same two providers, which the count of calls at
  // the end relies on.
  const page = <WithDetail characterId={7}>{({ avatarName }) => <p>{avatarName}</p>}</WithDetail>;
  await renderPage(
    <>
      {page}
      {page}
    </>,
    [override(characterRepositoryProvider, { getCharacterDetail } as never)],
  );
  await vi.waitFor(() => expect(screen.getAllByText('Hotaru')).toHaveLength(2));
  // The event stands for the user's return; the async act lets the new read and its rendering
  // finish before the checks.
  const comeBack = () =>
    act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  getCharacterDetail.mockResolvedValue(success({ ...hotaru, avatarName: 'Hikari' }));
  await comeBack();
  expect(screen.getAllByText('Hikari')).toHaveLength(2);
  // A failed refresh replaces only details that were never loaded, so the name from the second
  // read remains.
  getCharacterDetail.mockResolvedValue(failure(AppException.fromRawException('offline')));
  await comeBack();
  expect(screen.getAllByText('Hikari')).toHaveLength(2);
  // The first load and two returns make 3 calls; a request per page on each return would make 5.
  expect(getCharacterDetail).toHaveBeenCalledTimes(3);
});
