/*
 * Holds the pictures opened on one page as a stack and picks the view for the last of them. The
 * generation state of that picture decides between waiting, choosing an upscale, the small
 * floating picture and the full result. Choosing from the history adds an entry on top, and
 * posting a picture removes its entries.
 */
import { useState } from 'react';
import { openingState } from '@/features/gen_common/domain/generate_picture_state';
import {
  useGeneratedPicture,
  useWaitForPicture,
} from '@/features/gen_common/presentation/use_generated_picture';
import { UpscaleChoiceView } from '@/features/gen_common/upscale/presentation/upscale_choice_view';
import { useUpscaleWatcher } from '@/features/gen_common/upscale/presentation/use_upscale_watcher';
import { onAddPostStreamProvider } from '@/features/post/state/post_bus';
import { useBackInterceptor, useBuildContext } from '@/router';
import type { PreviewPictureRouteArgs } from '@/router/routes';
import { useStream } from '@/shared/hooks/use_stream';
import { isFloatingPIPViewProvider, useIsInPIPView } from '@/shared/presentation/pip/pip_state';
import { useWatch } from '@/state/react';
import { FloatingPicture } from './floating_picture';
import { ResultView } from './result_view';
import { useSavedEdits } from './use_saved_edits';
import { WaitingView } from './waiting_view';

const upscaleInterval = 3000;
const stay = () => true;

/** One picture, from the wait to the result. The back gesture is disabled. */
export function PreviewPictureScreen(props: PreviewPictureRouteArgs) {
  const context = useBuildContext();
  const { initialState, dto, isHistory, sourceRouteName } = props;
  // Starts with one entry and is only replaced by lists that aren't empty, which is why the `!`
  // below holds.
  const [opened, setOpened] = useState([{ picture: dto, state: initialState }]);
  const { picture, state: opening } = opened.at(-1)!;
  const state = useGeneratedPicture(opening);
  const isUnfinished = state.kind === 'generating';
  const isFloating = useWatch(isFloatingPIPViewProvider);
  // The hook stands left of `&&` so that it runs on each render. On the right it would be skipped
  // whenever `isFloating` is false.
  const isSmall = useIsInPIPView() && isFloating;
  useBackInterceptor(stay);
  // Once posted, its picture is done with: the page shows the one from before again, or closes.
  useStream(onAddPostStreamProvider, (post) => {
    // Posts are ignored while this page is the current one.
    if (context.isCurrent) return;
    // With A and B opened, posting B leaves A, which is shown again. A picture chosen twice loses
    // both entries. If nothing is left, the page closes, unless its form was touched.
    const unposted = opened.filter((entry) => entry.picture.pictureId !== post.pictureId);
    if (unposted.length > 0) setOpened(unposted);
    else if (!context.form.isTouched) context.close();
  });
  useSavedEdits(opened.map(({ picture: { pictureId } }) => pictureId));
  useWaitForPicture(picture, isUnfinished);
  useUpscaleWatcher(state, upscaleInterval);

  // All hooks are above this line, because the returns from here on would otherwise change how
  // many of them run.
  if (isUnfinished) return <WaitingView picture={picture} state={state} isHistory={isHistory} />;
  if (state.kind === 'upScaling')
    return <WaitingView picture={state.picture} state={state} isHistory={isHistory} />;
  if (state.kind === 'selectUpScaleResult') return <UpscaleChoiceView choice={state} />;
  if (isSmall) return <FloatingPicture picture={state.picture} />;
  return (
    <ResultView
      picture={state.picture}
      isHistory={isHistory}
      sourceRouteName={sourceRouteName}
      onChoose={(chosen) =>
        setOpened([...opened, { picture: chosen, state: openingState(chosen) }])
      }
    />
  );
}
