// @vitest-environment happy-dom
import { act, cleanup, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { requestedPicture } from '@/features/gen_common/domain/requested_picture';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { en } from '@/gen_l10n/en';
import { stateProvider } from '@/state';
import { useWatch } from '@/state/react';
import { renderPage } from '@/testing/render_page';
import { WaitingView } from './waiting_view';

// Draws nothing in place of the waiting animation, so the test is left with the notice that the
// view opens.
vi.mock('@/features/gen_common/presentation/waiting/generating_filter', () => ({
  GeneratingFilter: () => null,
}));
afterEach(cleanup);

/**
 * No request is made: the picture only supplies an id and the fields that the view needs.
 */
const picture = requestedPicture('7', 't2i', { aiModelId: 3, themeInputDataList: [] });
const isFinishedProvider = stateProvider(() => false);

function Preview() {
  // Returning null unmounts `WaitingView`, as happens on the real page when the result replaces
  // it. The notice must then go through the cleanup of its effect, because nobody presses its
  // button.
  if (useWatch(isFinishedProvider)) return null;
  const state = { kind: 'generating', pictureId: picture.pictureId } as const;
  return <WaitingView picture={picture} state={state} isHistory={false} />;
}

test('the notice of the wait closes by itself when the picture is finished', async () => {
  const { container } = await renderPage(<Preview />);
  // Brings the tutorial to the step at which the view opens the notice.
  act(() => container.notifier(historyTutorialManagerProvider).standBy());
  await screen.findByText(en.historyTutorialWaitingScreen);

  act(() => container.notifier(isFinishedProvider).set(true));
  // Waits, because the dialog need not be gone right after the state change.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
