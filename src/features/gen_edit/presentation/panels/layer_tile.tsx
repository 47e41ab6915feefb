/*
 * Shows one layer as a sortable button with a small picture of it, and selects the layer on a
 * click. The tile watches the layer's look, which leaves out its place, so a drag on the canvas
 * doesn't paint the thumbnail again. Only the click reads the full layer from the state.
 */
import { useSortable } from '@dnd-kit/react/sortable';
import { useEffect, useRef } from 'react';
import { useProviderRef, useWatch } from '@/state/react';
import { currentPaintObjects, type EditImageUiState } from '../../domain/edit_history';
import { lookOf } from '../../domain/layer_look';
import type { Layer } from '../../domain/paint_object';
import { blankContext } from '../painting/blank_context';
import { paintThumbnail } from '../painting/edit_painter';
import { loadFont } from '../painting/load_font';
import { useToolNames } from '../tool_names';
import { useEditor } from '../use_editor';
import styles from './edit_layer_panel.module.css';

interface Props {
  readonly id: string;
  readonly index: number;
  readonly isSelected: boolean;
}

const box = { width: 80, height: 80 };

export function LayerTile({ id, index, isSelected }: Props) {
  const names = useToolNames();
  const ref = useProviderRef();
  const { editImageUiStateProvider } = useEditor();
  const layerIn = (state: EditImageUiState) =>
    currentPaintObjects(state).find((object) => object.id === id);
  const look = useWatch(editImageUiStateProvider, (state) => lookOf(layerIn(state)));
  const sortable = useSortable({ id, index });
  // The layer can be gone from the current step, after a deletion or an undo, while the tile is
  // still rendered. The hooks above must run before this return.
  if (look === undefined) return null;

  const select = () => {
    // Selecting the look instead would put a layer at the origin into the selection.
    const layer = layerIn(ref.read(editImageUiStateProvider));
    if (layer) ref.notifier(editImageUiStateProvider).selectPaintObject(layer);
  };
  return (
    <button
      ref={sortable.ref}
      type="button"
      className={styles.tile}
      aria-label={look.kind === 'text' ? `${names.text} ${look.text}` : names.bubble}
      aria-current={isSelected}
      data-lifted={sortable.isDragging}
      onClick={select}
    >
      <Thumbnail look={look} />
    </button>
  );
}

function Thumbnail({ look }: { readonly look: Layer }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    // The font may arrive after the tile is gone or has a newer look, and must not paint the old
    // one then.
    let isShown = true;
    const paint = () => {
      if (isShown && canvas.current) paintThumbnail(blankContext(canvas.current, box), look, box);
    };
    paint();
    // The first painting doesn't wait for the font, so the tile isn't blank meanwhile; the second
    // one corrects the letters.
    if (look.kind === 'text') void loadFont(look).then(paint);
    return () => {
      isShown = false;
    };
  }, [look]);
  return <canvas ref={canvas} className={styles.thumbnail} />;
}
