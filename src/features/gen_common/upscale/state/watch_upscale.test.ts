// @vitest-environment happy-dom
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { usePresentAddress } from '@/shared/services/global_cache_manager';
import { Container, override } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { requestedPicture } from '../../domain/requested_picture';
import { generateHistoryRepositoryProvider } from '../../history/data/generate_history_repository';
import { generatedPictureProvider } from '../../state/generated_picture';
import { watchUpscale } from './watch_upscale';

const host = 'http://storage.test:8080';
const picture: GeneratedImage = {
  ...requestedPicture('7', 't2i', { aiModelId: 3, themeInputDataList: [] }),
  rawImageUrl: `${host}/picture/7.png?signed`,
  upScaleStatus: 'upScaleInProgress',
};
const provider = generatedPictureProvider('7');
const logEvent = vi.fn();
const storage = vi.fn<(address: string) => Promise<Response>>();
const answer = (status: number) => new Response(null, { status });
let ref: Container;

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetAllMocks();
  vi.stubGlobal('fetch', storage);
  const histories = { getGenerateHistories: async () => ({ ok: true, value: [] }) };
  ref = new Container([
    override(amplitudeServiceProvider, { logEvent } as never),
    override(generateHistoryRepositoryProvider, histories as never),
  ]);
  ref.listen(provider, () => {});
});
afterEach(() => {
  ref.dispose();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a lost connection only delays, and after 120 checks the watcher gives up', async () => {
  storage
    .mockImplementation(async () => answer(404))
    .mockRejectedValueOnce(new TypeError('offline'));
  watchUpscale(ref, picture, 3000);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(storage).toHaveBeenCalledTimes(120);
});

test('the choice opens once, and a slower watcher does not reopen it', async () => {
  let arrive = (_late: Response) => {};
  storage.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  storage.mockResolvedValueOnce(answer(200));
  watchUpscale(ref, picture, 12_000);
  watchUpscale(ref, picture, 3000);
  await vi.advanceTimersByTimeAsync(100);
  expect(ref.read(provider)).toMatchObject({
    kind: 'selectUpScaleResult',
    upscaledFullSizeImageUrl: `${host}/upscale/7.png`,
    upscaledCompressedImageUrl: `${host}/upscale/press/7.webp`,
  });

  ref.notifier(provider).cancelUpScaling();
  arrive(answer(200));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ref.read(provider)?.kind).toBe('generated');
  expect(logEvent.mock.calls).toEqual([['completeUpscale']]);
});

test('an upscale is never shown from the cached files of an earlier one', async () => {
  storage.mockImplementation(async () => answer(200));
  const files = [`${host}/upscale/7.png`, `${host}/upscale/press/7.webp`];
  const shownAt = (file: string) => {
    const { result, unmount } = renderHook(() => usePresentAddress(file));
    unmount();
    return result.current;
  };
  const before = files.map(shownAt);
  vi.advanceTimersByTime(60_000);
  watchUpscale(ref, picture, 3000);
  await vi.advanceTimersByTimeAsync(100);
  for (const file of files) expect(before).not.toContain(shownAt(file));
});
