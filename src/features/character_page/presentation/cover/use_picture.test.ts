// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { fetchPicture } from '@/shared/data/fetch_picture';
import { usePicture } from './use_picture';

vi.mock('@/shared/data/fetch_picture');

test('the picture requested last wins, and stays while another one fails and is requested again', async () => {
  // Holds the resolver of each request in the order of the calls, so the test decides which one
  // finishes first and how.
  const answers: ((picture: Blob | Promise<Blob>) => void)[] = [];
  vi.mocked(fetchPicture).mockImplementation(() => new Promise((answer) => answers.push(answer)));
  const [slow, latest, retried] = [new Blob(), new Blob(), new Blob()];
  const { result, rerender } = renderHook(({ url, attempt }) => usePicture(url, attempt), {
    initialProps: { url: 'slow', attempt: 0 },
  });
  rerender({ url: 'latest', attempt: 1 });
  expect(result.current.isLoading).toBe(true);
  await act(async () => answers[1]!(latest));
  // The older request finishes last. The rerender has already run its effect's cleanup, so its
  // answer is dropped.
  await act(async () => answers[0]!(slow));
  expect(result.current).toEqual({ picture: latest, isLoading: false });

  rerender({ url: 'failing', attempt: 2 });
  await act(async () => answers[2]!(Promise.reject(new Error('Not found'))));
  expect(result.current).toEqual({ picture: latest, isLoading: false });
  // The URL stays the same here; the new attempt number alone makes the effect run again.
  rerender({ url: 'failing', attempt: 3 });
  await act(async () => answers[3]!(retried));
  expect(result.current.picture).toBe(retried);
});
