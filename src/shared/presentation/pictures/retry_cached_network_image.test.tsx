// @vitest-environment happy-dom
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { globalCacheManager } from '@/shared/services/global_cache_manager';
import { renderPage } from '@/testing/render_page';
import { RetryCachedNetworkImage } from './retry_cached_network_image';

const url = 'https://storage.example.com/picture.webp';
/**
 * Reports the most recently created observer's element as visible. Each waiting or failure view
 * creates its own observer, so after an error this reaches the failure view.
 */
let comeIntoSight: () => void;

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(report: (entries: { isIntersecting: boolean }[]) => void) {
        comeIntoSight = () => act(() => report([{ isIntersecting: true }]));
      }
      observe() {}
      disconnect() {}
    },
  );
});

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * Throws if there is no such picture, so each call also proves that one is on the page.
 */
const picture = () => screen.getByRole<HTMLImageElement>('img', { name: 'A fox' });
const retryButton = () => screen.getByRole('button', { name: en.reload });

test('a failed picture is asked for again once by itself, after a reconnect, and by the user', async () => {
  await renderPage(<RetryCachedNetworkImage url={url} size={100} alt="A fox" />);
  const first = picture();
  fireEvent.error(first);
  expect(retryButton()).toBeTruthy();
  comeIntoSight();
  const second = picture();
  // A new attempt must bring a new element, not the failed one with the same address.
  expect(second).not.toBe(first);

  // The automatic retry for this address is used up, so coming into sight changes nothing now. The
  // reconnect starts the third attempt and the button the fourth, which loads.
  fireEvent.error(second);
  comeIntoSight();
  fireEvent(window, new Event('online'));
  fireEvent.error(picture());
  fireEvent.click(retryButton());
  fireEvent.load(picture());
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a replaced picture is loaded anew', async () => {
  await renderPage(<RetryCachedNetworkImage url={url} size={100} alt="A fox" />);
  expect(picture().src).toBe(url);
  // The cache gives the address a new query, and the mounted picture has to follow without a new
  // url prop.
  act(() => globalCacheManager.removeFile(url));
  // A string given to toMatch is searched for literally, so the question mark needs no escape.
  expect(picture().src).toMatch(`${url}?renewed=`);
});
