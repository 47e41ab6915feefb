import { withoutHeif } from '@/platform/picture_codec';
import type { Result } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';
import { blankPosition } from '../utils/blank_position';

export interface UploadOptions {
  /** The upload is sent without a session and has no owner. */
  readonly isBeforeSignup?: boolean;
  readonly signal?: AbortSignal;
}

/** Resolves with the address at which the backend has stored the picture. */
export async function uploadPicture(
  ref: Ref,
  file: File,
  { isBeforeSignup = false, signal }: UploadOptions = {},
): Promise<Result<string>> {
  if (file.size === 0) throw new Error('ファイルの読み込みに失敗しました');
  const form = new FormData();
  const bytes = await readFile(file);
  blankPosition(bytes);
  const picture = new File([bytes], file.name, { type: contentType(file) });
  form.append('image', await withoutHeif(picture));
  return directRequest(ref, {
    method: 'POST',
    path: '/s3convert/',
    form,
    signal,
    hasSession: !isBeforeSignup,
    errorType: 'convertS3Error',
    read: whenOk((answer) => textAt(jsonOf(answer), 'url')),
  });
}

/** Reading fails if the picked file was moved or deleted in the meantime. */
async function readFile(file: File): Promise<ArrayBuffer> {
  try {
    return await file.arrayBuffer();
  } catch {
    throw new Error('ファイルが存在しません');
  }
}

function contentType({ name }: File): string {
  if (/\.png$/i.test(name)) return 'image/png';
  return /\.webp$/i.test(name) ? 'image/webp' : 'image/jpeg';
}
