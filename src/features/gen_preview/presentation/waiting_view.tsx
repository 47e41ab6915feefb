/*
 * Shows the waiting animation for a picture or an upscale, opens the tutorial notice when its step
 * is due, and lets the user shrink the page into a floating window.
 */
import { useEffect } from 'react';
import type { GeneratePictureState } from '@/features/gen_common/domain/generate_picture_state';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { openAfter } from '@/features/gen_common/presentation/open_after';
import { GeneratingFilter } from '@/features/gen_common/presentation/waiting/generating_filter';
import { useBuildContext } from '@/router';
import { PreviewPictureRoute } from '@/router/routes';
import { showPIPRoute } from '@/shared/presentation/pip/show_pip_route';
import { useProviderRef, useWatch } from '@/state/react';
import { showWaitingTutorial } from './show_waiting_tutorial';

interface Props {
  readonly picture: GeneratedImage;
  /** The state of the awaited picture or upscale. */
  readonly state: GeneratePictureState;
  readonly isHistory: boolean;
}

export function WaitingView({ picture, state, isHistory }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const progress = useWatch(historyTutorialManagerProvider);
  useEffect(() => {
    if (progress === 'describeWaitForGenerate') {
      // The return value becomes the cleanup of the effect, so the notice doesn't outlast the wait
      // if the view is unmounted first.
      return openAfter(100, () => showWaitingTutorial(context, ref));
    }
  }, [progress, context, ref]);

  const minimize = () => {
    // The floating page starts from the current state, not from the one this page was opened with.
    // Without a source route its result offers no remake button.
    const route = PreviewPictureRoute({
      dto: picture,
      initialState: state,
      isHistory,
      sourceRouteName: undefined,
    });
    const work = state.kind === 'upScaling' ? 'upscale' : 'generate';
    // Picture 7 gives `upscale-picture-7` or `generate-picture-7`, which keeps the two kinds of
    // work on one picture apart.
    void showPIPRoute(context, ref, route, `${work}-picture-${picture.pictureId}`);
  };
  return <GeneratingFilter onMinimize={minimize} />;
}
