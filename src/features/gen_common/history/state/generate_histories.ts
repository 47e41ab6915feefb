import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import { plainPage } from '@/shared/model/paged_async_value';
import { notifierProvider } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generateHistoryRepositoryProvider } from '../data/generate_history_repository';
import type { GenerateHistory } from '../domain/generate_history';

/** The pictures of the last 24 hours that were not posted, newest first. */
class GenerateHistoriesStateNotifier extends PagedAsyncStateNotifier<GenerateHistory> {
  protected override async fetch(page: number) {
    const repository = this.ref.read(generateHistoryRepositoryProvider);
    return plainPage(await repository.getGenerateHistories(page));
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
