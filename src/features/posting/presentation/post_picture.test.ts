import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { en } from '@/gen_l10n/en';
import { isReviewAvailable, requestReview } from '@/platform/review';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { analyticsProvider, crashReporterProvider } from '@/shared/services/device_providers';
import { delay } from '@/shared/utils/delay';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { generations } from '../../../../service/world/generations';
import { posts } from '../../../../service/world/posts';
import { seededUser } from '../../../../service/world/users';
import type { PostDraft } from '../data/post_picture_post';
import { postPicture } from './post_picture';

vi.mock('@/platform/review');
vi.mock('@/shared/presentation/dialogs/show_app_dialog');
vi.mock('@/shared/presentation/toasts/show_toast');
vi.mock('@/shared/utils/delay');

const path = '/picture/post/';
let client: TestClient;

beforeEach(async () => {
  vi.resetAllMocks();
  // The pause between two posts is over at once, the longest wait for an answer never.
  vi.mocked(delay).mockImplementation((time) =>
    time > 3000 ? new Promise(() => {}) : Promise.resolve(),
  );
  vi.mocked(isReviewAvailable).mockReturnValue(true);
  vi.mocked(requestReview).mockResolvedValue();
  client = await startTestClient([
    override(analyticsProvider, { start() {}, setUserProperty() {}, logEvent() {} }),
    override(crashReporterProvider, { record() {}, setCollection() {} }),
  ]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

/** A draft with the member's newest picture that isn't posted yet. */
function draft(hashtags: readonly string[] = []): PostDraft {
  const { world } = client.service;
  const { pictureId } = generations(world).history(seededUser(world, 'hana_draws').id)[0]!;
  const rawImageUrl = `${client.url}/picture/${pictureId}.png`;
  const picture = { pictureId, rawImageUrl, isEdit: false } as GeneratedImage;
  return { picture, caption: '', hashtags, promptStatus: 1, isPostX: false };
}

const onAccepted = vi.fn<() => void>();
const post = (hashtags?: readonly string[]) =>
  postPicture(client.context, client.ref, draft(hashtags), onAccepted);
const toasts = () => vi.mocked(showToast).mock.calls.map(([, , message]) => message);

test.each([
  ['a sensitive picture', 400, { error: 'nsfw post' }, 'dialog'],
  ['any other refusal', 400, { error: 'already posted' }, 'toast'],
  ['a refusal that cannot be read', 400, '<html>', 'toast'],
])('%s publishes nothing, and shows an error', async (_, status, body, shown) => {
  client.answer(path, status, body);
  expect(await post()).toBeUndefined();
  expect(toasts()).toEqual(shown === 'toast' ? [en.errorOccurred] : []);
  expect(showAppDialog).toHaveBeenCalledTimes(shown === 'dialog' ? 1 : 0);
  expect(requestReview).not.toHaveBeenCalled();
  expect(onAccepted).not.toHaveBeenCalled();
});

test('once accepted, a picture counts as published whatever fails afterwards', async () => {
  client.answer(path, 200, { mission: { status: 7 }, invite_mission: 'soon' });
  client.answer('/v3/picture/pictures/*', 500);
  vi.mocked(requestReview).mockRejectedValue(new Error('no store'));
  expect(await post()).toMatchObject({ mission: undefined, inviteMission: undefined });
  expect(toasts()).toEqual([]);
});

test('a sensitive hashtag is not sent, nor is a good one once the screen is left', async () => {
  expect(await post(['sky', 'gore'])).toBeUndefined();
  expect(showAppDialog).toHaveBeenCalledOnce();

  const left = post(['sky']);
  Object.assign(client.context, { mounted: false });
  expect(await left).toBeUndefined();
  expect(client.requests(path)).toEqual([]);
});

test('no post is sent within the pause after another, and a failure reopens the gate, too', async () => {
  client.answer(path, 0);
  await expect(post()).rejects.toThrow();

  let endPause = () => {};
  vi.mocked(delay).mockReturnValueOnce(
    new Promise((resolve) => {
      endPause = resolve;
    }),
  );
  const first = post();
  expect(await post()).toBeUndefined();
  expect(toasts()).toEqual([en.errorOccurred]);
  // What belongs to the post must not wait: the client may be closed before the pause ends.
  await vi.waitFor(() => expect(onAccepted).toHaveBeenCalledOnce(), 5000);
  endPause();
  expect(await first).toBeDefined();
  expect(client.requests(path)).toHaveLength(2);
});

test('a post takes the text and visibility of the last attempt, which alone tells of it', async () => {
  const { service, context, ref } = client;
  const wanted = { caption: 'Good morning', promptStatus: 0 };
  const corrected = { ...draft(), ...wanted };
  service.interventions.delay({ path, milliseconds: 300, times: 1 });
  const first = { ...draft(), caption: 'Good mornign', promptStatus: 2 };
  const slow = postPicture(context, ref, first, onAccepted);
  await Promise.resolve();
  const last = postPicture(context, ref, corrected);
  expect(await slow).toBeUndefined();
  expect(await last).toBeDefined();
  expect(onAccepted).not.toHaveBeenCalled();
  expect(posts(service.world).get(corrected.picture.pictureId)).toMatchObject(wanted);
  expect(toasts()).toEqual([]);
});

test('a picture that another device has posted keeps its text and visibility, however often it is posted', async () => {
  const { context, ref, service } = client;
  const first = { ...draft(), caption: 'From my phone', promptStatus: 0 };
  expect(await postPicture(context, ref, first)).toBeDefined();
  // Another device knows nothing of that.
  await removePersonalTexts(ref);
  for (const caption of ['', 'From my tablet']) {
    expect(await postPicture(context, ref, { ...first, caption, promptStatus: 1 })).toBeUndefined();
  }
  expect(toasts()).toEqual([en.errorOccurred, en.errorOccurred]);
  expect(posts(service.world).get(first.picture.pictureId)).toMatchObject({
    caption: 'From my phone',
    promptStatus: 0,
  });
});

test('an edit that was saved after the picture was published does not count as posted', async () => {
  const plain = draft();
  expect(await postPicture(client.context, client.ref, plain)).toBeDefined();
  const picture = { ...plain.picture, isEdit: true };
  const edited = { ...plain, picture, caption: 'With a bubble' };
  expect(await postPicture(client.context, client.ref, edited)).toBeUndefined();
  expect(toasts()).toEqual([en.errorOccurred]);
  expect(posts(client.service.world).get(picture.pictureId)).toMatchObject({ caption: '' });
});

test('the first post of a device and the fifty-first ask for a review', async () => {
  await post();
  expect(requestReview).toHaveBeenCalledOnce();
  await client.ref.read(preferenceProvider).set('postCounter', 50);
  await post();
  expect(requestReview).toHaveBeenCalledOnce();
  await post();
  expect(requestReview).toHaveBeenCalledTimes(2);
});
