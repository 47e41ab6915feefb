/*
 * Sends a picture's address and its control type as a form to a preprocessing host, and reads the
 * address of the derived picture from the `url` field of the JSON answer.
 */
import type { ControlNetType } from '@/features/gen_common/domain/i2i_type';
import { appEnvProvider } from '@/shared/config/app_settings';
import type { Result } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';

/** Returns the address of the picture's edges or depth map. Each has its own host. */
export function getPreprocessing(
  ref: Ref,
  url: string,
  type: ControlNetType,
): Promise<Result<string>> {
  // Only `depth` goes to the depth host; other types share `preProcessHost`. Path and form fields
  // are the same for both.
  const { preProcessHost, depthPreProcessHost } = ref.read(appEnvProvider);
  return directRequest(ref, {
    method: 'POST',
    host: type === 'depth' ? depthPreProcessHost : preProcessHost,
    path: '/preprocessing/',
    form: { s3: url, cnet: type },
    errorType: 'getPreprocessingPictureError',
    read: whenOk((answer) => textAt(jsonOf(answer), 'url')),
  });
}
