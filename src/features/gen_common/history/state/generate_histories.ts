import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import { notifierProvider } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generateHistoryRepositoryProvider } from '../data/generate_history_repository';
import type { GenerateHistory } from '../domain/generate_history';

/** The pictures of the last 24 hours that were not posted, newest first. */
class GenerateHistoriesStateNotifier extends PagedAsyncStateNotifier<GenerateHistory> {
  protected override async fetch(page: number) {
    const histories = await this.ref
      .read(generateHistoryRepositoryProvider)
      .getGenerateHistories(page);
    if (!histories.ok) return histories;
    const items = histories.value;
    const value = {
      items,
      nextPage: page + 1,
      hasNextPage: items.length > 0,
      totalCount: items.length,
    };
    return { ok: true, value } as const;
  }

  /** Moves or adds a picture that has just finished to the top. */
  addToFirst(entry: GenerateHistory): void {
    this.putFirst(entry);
  }

  /** Updates the status of the picture's upscale, and its files, which the upscale may replace. */
  updateUpScaleStatus(picture: GeneratedImage): void {
    const { pictureId, upScaleStatus, rawImageUrl, previewImageUrl, compressedImageUrl } = picture;
    const files = { rawImageUrl, previewImageUrl, compressedImageUrl };
    this.updateItem(pictureId, (entry) => ({ ...entry, ...files, upScaleStatus }));
  }
}

export const generateHistoriesProvider = notifierProvider(
  () => new GenerateHistoriesStateNotifier(),
  { name: 'generateHistoriesProvider' },
);
