import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { globalCacheManager } from '@/shared/services/global_cache_manager';
import type { Ref } from '@/state';
import {
  type GeneratePictureState,
  shouldWatchUpScaling,
} from '../../domain/generate_picture_state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generatedPictureProvider } from '../../state/generated_picture';
import { upscaleWait } from '../data/upscale_requests';

const mostChecks = 120;

/**
 * Polls for a picture's upscale at once and then at this interval, until it is found, the attempts
 * are used up or the returned function is called. The service doesn't notify when one is done.
 */
export function watchUpscale(ref: Ref, picture: GeneratedImage, interval: number): () => void {
  const provider = generatedPictureProvider(picture.pictureId);
  const known: GeneratePictureState = { kind: 'generated', picture };
  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const check = async (count: number) => {
    const files = await upscaleWait(picture);
    // Another watcher may have found it meanwhile, and the user may even have made the choice.
    if (isStopped) return;
    const state = ref.read(provider) ?? known;
    if (!shouldWatchUpScaling(state)) return;
    if (files === undefined) {
      if (count < mostChecks) timer = setTimeout(() => void check(count + 1), interval);
      return;
    }
    const { upScaleStatus, compressedImageUrl, rawImageUrl } = state.picture;
    if (upScaleStatus === 'upScaleInProgress') {
      ref.read(amplitudeServiceProvider).logEvent('completeUpscale');
    }
    // A discarded upscale had the same addresses, and the browser's cache survives a restart.
    globalCacheManager.removeFile(files.compressed);
    globalCacheManager.removeFile(files.fullSize);
    ref.notifier(provider).open(known);
    ref.notifier(provider).finishUpScaling({
      baseCompressedImageUrl: compressedImageUrl,
      baseFullSizeImageUrl: rawImageUrl,
      upscaledCompressedImageUrl: files.compressed,
      upscaledFullSizeImageUrl: files.fullSize,
    });
  };
  void check(1);
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}
