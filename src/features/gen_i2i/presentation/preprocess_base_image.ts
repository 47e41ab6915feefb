/*
 * Fetches the derived picture for the current base picture and type, and records each stage in the
 * settings: in flight, then ready or failed. Those records also decide whether a later call sends
 * a request at all.
 */
import { isControlNet } from '@/features/gen_common/domain/i2i_type';
import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showLoading } from '@/shared/presentation/toasts/show_loading';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { getPreprocessing } from '../data/preprocessing';
import type { Derived } from '../domain/i2i_input';
import type { I2iInputProvider } from '../state/i2i_input_notifier';

/** Requests the edges or the depth map for the selected type, unless it is ready or in flight. */
export async function preprocessBaseImage(
  context: BuildContext,
  ref: Ref,
  input: I2iInputProvider,
): Promise<void> {
  const { baseImage, i2iType } = ref.read(input);
  if (baseImage === undefined || !isControlNet(i2iType)) return;
  const known = baseImage.derived[i2iType];
  // A failed entry passes, which is what makes a retry possible.
  if (known !== undefined && known.kind !== 'failed') return;

  // Bound to the picture and type read at the start. If the user moves from `depth` to `canny`
  // meanwhile, the result is still stored under `depth`.
  const store = (derived: Derived) =>
    ref.notifier(input).updateDerived(baseImage.url, i2iType, derived);
  // Must come before the first `await`, or a second call could send the same request.
  store({ kind: 'preprocessing', url: known?.url });
  const loading = showLoading(context, context.l10n.loading);
  try {
    const url = await orErrorScreen(context, getPreprocessing(ref, baseImage.url, i2iType));
    store({ kind: 'ready', url });
  } catch (error) {
    store({ kind: 'failed', url: baseImage.url });
    reportFailure(context, ref, error);
  } finally {
    loading.close();
  }
}
