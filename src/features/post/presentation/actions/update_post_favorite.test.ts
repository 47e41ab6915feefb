/*
 * Runs the like action against a test client and checks that the post's detail state ends up with
 * what the service has, even when answers fail or get lost. Each case first disturbs the service
 * in its own way, then taps the heart once for each expected state.
 */
import { expect, onTestFinished, test } from 'vitest';
import { analyticsProvider, crashReporterProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { postRepositoryProvider } from '../../data/post_repository';
import type { Post } from '../../domain/post';
import { postDetailDataProvider } from '../../state/post_detail_state';
import { updatePostFavorite } from './update_post_favorite';

const path = '/favorite/';

// `likes` holds the state after each tap. In the fourth case the service has the like but the app
// can't learn of it, so the heart stays off; the second tap must then end at liked instead of
// toggling the like away.
test.each<[string, (client: TestClient, post: Post) => unknown, likes: readonly boolean[]]>([
  ['as asked for', () => {}, [true, false]],
  [
    'the other way, as it was liked elsewhere',
    ({ ref }, { pictureId }) => ref.read(postRepositoryProvider).postFavorite(pictureId),
    [false, true],
  ],
  ['and its answer is lost', ({ loseAnswer }) => loseAnswer(path), [true, false]],
  [
    'and neither its answer nor the post can be had',
    ({ loseAnswer, answer }) => {
      loseAnswer(path);
      answer('/v3/picture/pictures/*', 500);
    },
    [false, true, false],
  ],
  ['not at all', ({ answer }) => answer(path, 500), [false, true]],
])('a like that goes %s shows what the service has', async (_, prepare, likes) => {
  const client = await startTestClient([
    override(analyticsProvider, { logEvent() {} } as never),
    override(crashReporterProvider, { record() {} } as never),
  ]);
  onTestFinished(client.close);
  await client.signIn('member@example.com');
  const { ref, context } = client;
  const detail = postDetailDataProvider('most-liked');
  ref.listen(detail, () => {});
  const post = await ref.future(detail);
  // Runs after the post has loaded, so a like made here is unknown to the loaded copy.
  await prepare(client, post);
  for (const isFavorite of likes) {
    // The current post is read for each tap, because the action derives the wanted state and the
    // new count from the post it is given.
    const outcome = await updatePostFavorite(context, ref, ref.read(detail).value!);
    expect([isFavorite, undefined]).toContain(outcome);
    const favoriteCount = post.favoriteCount + Number(isFavorite);
    expect(ref.read(detail).value).toMatchObject({ isFavorite, favoriteCount });
  }
});
