// @vitest-environment happy-dom
import { cleanup, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { contestsRepositoryProvider } from '@/features/contest/data/contests_repository';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { readPost } from '@/features/post/data/post_response';
import { en } from '@/gen_l10n/en';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { success } from '@/shared/domain/result';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { PostReestablishScreen } from './post_reestablish_screen';

afterEach(cleanup);

test.each([
  ['stays with a new caption, even if this client does not know it', undefined, 7],
  ['changes if another is chosen', en.doNotPublish, 0],
])("a prompt's visibility %s", async (_, chosen, sent) => {
  const updatePostSettings = vi.fn().mockResolvedValue(success(undefined));
  const post = readPost({ picture_id: 'moon', s3: [], prompt_status: 7 });
  await renderPage(<PostReestablishScreen post={post} promptStatus={post.promptStatus} />, [
    override(postRepositoryProvider, { updatePostSettings } as never),
    override(contestsRepositoryProvider, { getActiveContests: async () => success([]) } as never),
    override(remoteConfigProvider, fixedRemoteConfig()),
  ]);
  await userEvent.type(screen.getByLabelText(en.description), 'Moonrise');
  const visibility = screen.getByLabelText(en.promptVisibility);
  if (chosen !== undefined) await userEvent.selectOptions(visibility, chosen);
  await userEvent.click(screen.getByRole('button', { name: en.save }));
  expect(updatePostSettings.mock.calls).toMatchObject([
    [{ caption: 'Moonrise', promptStatus: sent }],
  ]);
});
