/*
 * Lays out the editing page and gives it an editor of its own, which the components inside reach
 * through CurrentEditor. The measured canvas size drives the rest: the first one loads the preview
 * picture, and each new one refits the content. Reset uses the same loading function, but with the
 * raw image.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useBackInterceptor, useBuildContext, useForm } from '@/router';
import type { EditRouteArgs } from '@/router/routes';
import { useProviderRef, useWatch } from '@/state/react';
import { plainView } from '../domain/affine_transformation';
import { canUndo } from '../domain/edit_history';
import { newEditor } from '../state/editor';
import { EditCanvas } from './canvas/edit_canvas';
import { useCanvasSize } from './canvas/use_canvas_size';
import { EditAppBar } from './edit_app_bar';
import styles from './edit_page.module.css';
import { HistoryButtons } from './history_buttons';
import { EditPanels } from './panels/edit_panels';
import { saveEdit } from './save_edit';
import { CurrentEditor } from './use_editor';

const stay = () => true;

/** The editor for strokes, texts and speech bubbles on a finished picture. Has no back gesture. */
export function EditPage({ dto }: EditRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // Passed uncalled, as an initializer: later renders keep the first editor.
  const [editor] = useState(newEditor);
  const place = useRef<HTMLDivElement>(null);
  const size = useCanvasSize(place);
  // Starts at 0, which useCanvasSize never reports as a width, so the first size sets the plain
  // view.
  const fittedWidth = useRef(0);
  useBackInterceptor(stay);
  useForm(useWatch(editor.editImageUiStateProvider, canUndo), false);

  const load = (url: string) => {
    if (size) void ref.notifier(editor.editImageUiStateProvider).setup(size, url);
  };
  // Reads the latest size and URL without being a dependency, so a resize doesn't load the picture
  // again.
  const open = useEffectEvent(() => load(dto.previewImageUrl));
  const isLaidOut = size !== undefined;
  useEffect(() => {
    if (isLaidOut) open();
  }, [isLaidOut]);
  // Layout effects run before other effects, so for the first size `refit` is called before any
  // `setup`.
  useLayoutEffect(() => {
    if (size === undefined) return;
    ref.notifier(editor.editImageUiStateProvider).refit(size);
    // When the keyboard closes, some phones enlarge the window in steps: these keep the zoom.
    if (size.width !== fittedWidth.current) ref.notifier(editor.editViewProvider).set(plainView);
    // Going from 400 by 600 to 400 by 700 keeps the zoom, while turning to 700 by 400 resets it.
    fittedWidth.current = size.width;
  }, [ref, editor, size]);

  return (
    <CurrentEditor value={editor}>
      <div className={styles.page}>
        <EditAppBar
          onReset={() => load(dto.rawImageUrl)}
          onSave={() => saveEdit(context, ref, editor, dto)}
        />
        <main className={styles.body}>
          <HistoryButtons />
          <div className={styles.stage}>
            <div ref={place} className={styles.place}>
              {size && <EditCanvas size={size} />}
            </div>
            {size && <EditPanels canvasSize={size} />}
          </div>
        </main>
      </div>
    </CurrentEditor>
  );
}
