import type { BuildContext } from '@/router';
import { jsonMap, textAt } from '@/shared/model/json';
import type { Ref } from '@/state';
import { DirectRequestException, directRequest } from './direct_request';

export interface UploadOptions {
  /** The upload then belongs to nobody. */
  readonly isBeforeSignup?: boolean;
}

/** Uploads a picture from the device and gives the address under which the backend keeps it. */
export async function s3Converter(
  context: BuildContext,
  ref: Ref,
  file: File,
  { isBeforeSignup = false }: UploadOptions = {},
): Promise<string> {
  if (file.size === 0) throw new Error('ファイルの読み込みに失敗しました');
  const form = new FormData();
  form.append('image', new Blob([await readFile(file)], { type: contentType(file) }), file.name);
  const answer = await directRequest(context, ref, {
    method: 'POST',
    path: '/s3convert/',
    form,
    errorType: 'convertS3Error',
    hasSession: !isBeforeSignup,
  });
  if (answer === undefined) throw new DirectRequestException(401, true);
  return textAt(jsonMap(JSON.parse(answer.body)), 'url');
}

/** A picked file may have been moved or deleted since. */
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
