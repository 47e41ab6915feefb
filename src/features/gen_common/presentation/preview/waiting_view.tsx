/*
 * Shows the wait for a picture, and adds two things to the plain waiting filter: the tutorial step
 * that explains the wait, and the route that carries on in the floating window after a press on
 * minimize.
 */
import { useEffect } from 'react';
import { useBuildContext } from '@/router';
import { PreviewPictureRoute } from '@/router/routes';
import { showPIPRoute } from '@/shared/presentation/pip/show_pip_route';
import { useProviderRef, useWatch } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import { historyTutorialManagerProvider } from '../../history/state/history_tutorial';
import { GeneratingFilter } from '../waiting/generating_filter';
import { showWaitingTutorial } from './show_waiting_tutorial';

interface Props {
  readonly picture: GeneratedImage;
  readonly isHistory: boolean;
}

export function WaitingView({ picture, isHistory }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const progress = useWatch(historyTutorialManagerProvider);
  useEffect(() => {
    if (progress !== 'describeWaitForGenerate') return;
    // Does nothing until the timer has fired, so the cleanup can call it at any moment. Leaving
    // within the 100 ms cancels the opening; leaving later closes the tutorial that was opened.
    let close = () => {};
    const timer = setTimeout(() => {
      close = showWaitingTutorial(context, ref).close;
    }, 100);
    return () => {
      clearTimeout(timer);
      close();
    };
  }, [progress, context, ref]);

  const { pictureId } = picture;
  const minimize = () => {
    const route = PreviewPictureRoute({
      dto: picture,
      initialState: { kind: 'generating', pictureId },
      isHistory,
      isTutorial: false,
      sourceRouteName: undefined,
    });
    // The key contains the picture id, so windows of different pictures have different keys.
    showPIPRoute(context, ref, route, `generate-picture-${pictureId}`);
  };
  return <GeneratingFilter onMinimize={minimize} />;
}
