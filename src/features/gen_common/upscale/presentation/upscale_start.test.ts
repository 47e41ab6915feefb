import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { BuildContext } from '@/router';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { generateHistoryRepositoryProvider } from '../../history/data/generate_history_repository';
import { generatedPictureProvider } from '../../state/generated_picture';
import { upscaleStart } from './upscale_start';

vi.mock('@/platform/haptics');

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient([override(amplitudeServiceProvider, { logEvent() {} } as never)]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

async function newestPicture() {
  const history = await client.ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1);
  if (!history.ok) throw history.error;
  return history.value[0]!;
}

const untouched = { kind: 'generated', picture: { isEdit: true, upScaleStatus: 'notUpScaled' } };

test.each([
  [
    'starts after a renewed session',
    () => client.answer('/upscale/', 401),
    true,
    { kind: 'upScaling', picture: { isEdit: false } },
  ],
  [
    'changes nothing without tickets',
    () => client.answer('/upscale/', 400, { message: 'You do not have ticket' }),
    false,
    untouched,
  ],
])('the upscale of an edited picture %s', async (_, prepare, isStarted, state) => {
  const { ref } = client;
  const picture = { ...(await newestPicture()), isEdit: true };
  const provider = generatedPictureProvider(picture.pictureId);
  ref.listen(provider, () => {});
  ref.notifier(provider).open({ kind: 'generated', picture });
  const showModal = () => ({ closed: Promise.resolve(true) });
  const context = { ...client.context, showModal } as unknown as BuildContext;

  prepare();
  expect(await upscaleStart(context, ref, picture)).toBe(isStarted);
  expect(ref.read(provider)).toMatchObject(state);
  expect(client.opened).toEqual([]);
});

test('one upscale request is in flight per picture', async () => {
  const picture = await newestPicture();
  const start = () => upscaleStart(client.context, client.ref, picture);

  client.answer('/upscale/', 400, { message: 'You do not have ticket' });
  expect(await Promise.all([start(), start()])).toEqual([false, false]);
  expect(await start()).toBe(true);
});
