import type { Ref } from '@/state';
import { currentPaintObjects } from '../../domain/edit_history';
import type { Size } from '../../domain/geometry';
import type { PaintObject, TextObject } from '../../domain/paint_object';
import type { Editor } from '../../state/editor';
import { loadFont } from '../painting/load_font';
import { CanvasSheets } from './canvas_sheets';

/** Paints the editor's state into an element, at most once per frame, and without React. */
export function followEdits(ref: Ref, editor: Editor, host: HTMLElement, size: Size): () => void {
  const { editImageUiStateProvider, editToolsProvider, editViewProvider, isMovingProvider } =
    editor;
  const sheets = new CanvasSheets(host, size);
  const loadedLetterings = new Set<string>();
  let frame: number | undefined;
  let isOver = false;

  const paint = () => {
    frame = undefined;
    const state = ref.read(editImageUiStateProvider);
    sheets.show({
      objects: currentPaintObjects(state),
      selected: state.lastSelectedPaintObject,
      isPenChosen: ref.read(editToolsProvider).canvasMode !== 'select',
      view: ref.read(editViewProvider),
      isMoving: ref.read(isMovingProvider),
    });
  };
  const paintSoon = () => {
    if (!isOver) frame ??= requestAnimationFrame(paint);
  };
  const paintAnew = () => {
    sheets.forget();
    paintSoon();
  };
  // A text can only change while it is selected, so only the selection's font is loaded.
  const paintWithFont = async (selected: PaintObject | undefined) => {
    if (selected?.kind !== 'text' || loadedLetterings.has(letteringOf(selected))) return;
    loadedLetterings.add(letteringOf(selected));
    await loadFont(selected);
    paintAnew();
  };

  const stops = [
    ref.listen(editImageUiStateProvider, ({ lastSelectedPaintObject }) => {
      paintSoon();
      void paintWithFont(lastSelectedPaintObject);
    }),
    ref.listen(editToolsProvider, paintSoon),
    ref.listen(editViewProvider, paintSoon),
    ref.listen(isMovingProvider, paintSoon),
  ];
  // A browser may drop its fonts when the page's style sheets change, and then reload them.
  document.fonts.addEventListener('loadingdone', paintAnew);
  paint();
  return () => {
    document.fonts.removeEventListener('loadingdone', paintAnew);
    isOver = true;
    if (frame !== undefined) cancelAnimationFrame(frame);
    for (const stop of stops) stop();
    sheets.remove();
  };
}

function letteringOf({ fontFamily, isVerticalWriting, text }: TextObject): string {
  return `${fontFamily} ${isVerticalWriting} ${text}`;
}
