/*
 * Runs `preprocessBaseImage` against a test client and checks what ends up in the settings and
 * which requests went out. The first test follows one picture through a failure, a retry and
 * changes of type; the second replaces the picture while a request is under way. A new client and
 * a new input provider are made before each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { I2iType } from '@/features/gen_common/domain/i2i_type';
import type { BuildContext } from '@/router';
import { crashReporterProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { displayImageUrl, prepareGenerationStatus } from '../domain/i2i_input';
import { type I2iInputProvider, i2iInputProvider } from '../state/i2i_input_notifier';
import { preprocessBaseImage } from './preprocess_base_image';

const path = '/preprocessing/';
const size = { width: 64, height: 48 };

let client: TestClient;
let input: I2iInputProvider;

beforeEach(async () => {
  client = await startTestClient([override(crashReporterProvider, { record() {} } as never)]);
  await client.signIn('member@example.com');
  // Starts above the limit of 90 for `normal`, so the first test can see when the strength is
  // lowered.
  input = i2iInputProvider({ i2iSrc: '', initialStrength: 95 });
  client.ref.listen(input, () => {});
});
afterEach(() => client.close());

const notifier = () => client.ref.notifier(input);
const status = () => prepareGenerationStatus(client.ref.read(input));

/**
 * Does what a tap on a type does: sets the type, then preprocesses. The overlay is a stub whose
 * entries can be closed but draw nothing.
 */
function choose(type: I2iType): Promise<void> {
  const overlay = { insert: () => ({ close() {} }) };
  notifier().updateI2iType(type);
  const context = { ...client.context, overlay } as unknown as BuildContext;
  return preprocessBaseImage(context, client.ref, input);
}

test('each type is requested once, and only a failure is requested again', async () => {
  // Without a base picture this sends nothing, which the list of requests further down confirms.
  await choose('depth');
  expect(displayImageUrl(client.ref.read(input))).toBeUndefined();
  notifier().updateBaseImage({ url: 'base', size });
  client.answer(path, 500);
  await choose('depth');
  expect(status()).toEqual({ kind: 'failed' });
  // The failed entry holds the URL of the base picture, so the processed view falls back to
  // `base`.
  notifier().toggleDisplayImageMode();
  expect(displayImageUrl(client.ref.read(input))).toBe('base');

  client.answer(path, 200, { url: 'relief' });
  // The first call marks `depth` as in flight before it waits for anything, so the second one
  // returns without a request.
  await Promise.all([choose('depth'), choose('depth')]);
  client.answer(path, 200, { url: 'edges' });
  await choose('canny');
  // Already ready, so this goes back to `relief` without asking again.
  await choose('depth');
  expect(status()).toEqual({ kind: 'ready', generationSourceImage: { url: 'relief', size } });
  // Three requests for six calls: the failed `depth`, its retry, and `canny`.
  expect(client.requests(path).map(({ body }) => body)).toEqual(
    ['depth', 'depth', 'canny'].map((cnet) => ({ s3: 'base', cnet })),
  );

  // `depth` and `canny` leave 95 alone; `normal` then lowers it to 90. Its status is
  // `preprocessing` because no source copy was stored for it.
  expect(client.ref.read(input).strength).toBe(95);
  await choose('normal');
  expect([client.ref.read(input).strength, status().kind]).toEqual([90, 'preprocessing']);
});

test('nothing derived from one picture is used for the next', async () => {
  notifier().updateBaseImage({ url: 'first', size });
  notifier().updateDerived('first', 'normal', { kind: 'ready', url: 'source of the first' });
  client.answer(path, 200, { url: 'edges of the first' });
  // Not awaited yet, so the picture can be replaced while the request for `first` is still open.
  const late = choose('canny');
  notifier().updateBaseImage({ url: 'second', size });
  // Has no effect, because the current picture is `second`.
  notifier().takeBackBaseImage('first');
  await late;
  expect(client.ref.read(input).baseImage).toEqual({ url: 'second', size, derived: {} });
});
