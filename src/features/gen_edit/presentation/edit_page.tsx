import { useEffect, useEffectEvent, useRef } from 'react';
import { useBackInterceptor } from '@/router';
import type { EditRouteArgs } from '@/router/routes';
import { useProviderRef, useWatch } from '@/state/react';
import { bubbleShapesProvider } from '../state/bubble_shapes';
import { editImageUiStateProvider } from '../state/edit_image_ui_state';
import { EditCanvas } from './canvas/edit_canvas';
import { useCanvasSize } from './canvas/use_canvas_size';
import { EditAppBar } from './edit_app_bar';
import styles from './edit_page.module.css';
import { HistoryButtons } from './history_buttons';
import { EditPanels } from './panels/edit_panels';

const stay = () => true;

/** Strokes, texts and speech bubbles on a finished picture. It is left only by its own controls. */
export function EditPage({ dto }: EditRouteArgs) {
  const ref = useProviderRef();
  const stage = useRef<HTMLDivElement>(null);
  const size = useCanvasSize(stage);
  useBackInterceptor(stay);
  // The objects' bubbles draw these bitmaps, which must not be freed before them.
  useWatch(bubbleShapesProvider, () => undefined);

  const load = (url: string) => {
    if (size) void ref.notifier(editImageUiStateProvider).setup(size, url);
  };
  const open = useEffectEvent(() => load(dto.previewImageUrl));
  const isLaidOut = size !== undefined;
  useEffect(() => {
    if (isLaidOut) open();
  }, [isLaidOut]);

  return (
    <div className={styles.page}>
      <EditAppBar picture={dto} onReset={() => load(dto.rawImageUrl)} />
      <main className={styles.body}>
        <HistoryButtons />
        <div ref={stage} className={styles.stage}>
          {size && <EditCanvas size={size} />}
          {size && <EditPanels canvasSize={size} />}
        </div>
      </main>
    </div>
  );
}
