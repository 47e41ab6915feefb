import { useRef } from 'react';
import { useProviderRef, useWatch } from '@/state/react';
import { uncovering } from '../../domain/affine_transformation';
import { centerOf, plus, type Size } from '../../domain/geometry';
import { lookOf } from '../../domain/layer_look';
import type { Layer } from '../../domain/paint_object';
import { useEditor } from '../use_editor';
import { EditBubblePanel } from './edit_bubble_panel';
import { EditLayerPanel } from './edit_layer_panel';
import { EditLinePanel } from './edit_line_panel';
import { EditTextPanel } from './edit_text_panel';
import styles from './panels.module.css';
import { ToolRow } from './tool_row';

/** The dark area over the bottom of the canvas: layers, panel of the current tool, and tools. */
export function EditPanels({ canvasSize }: { readonly canvasSize: Size }) {
  const ref = useProviderRef();
  const { editImageUiStateProvider, editToolsProvider, editViewProvider } = useEditor();
  const area = useRef<HTMLDivElement>(null);
  const isSelecting = useWatch(editToolsProvider, (tools) => tools.canvasMode === 'select');
  const isLayerPanelOpen = useWatch(editToolsProvider, (tools) => tools.isLayerPanelOpen);
  const selectedId = useWatch(editImageUiStateProvider, (it) => it.lastSelectedPaintObject?.id);

  // A new bubble may be covered by its own panel, and a new text by the keyboard.
  const uncover = (layer: Layer) => {
    const { offsetLeft, offsetTop } = area.current!;
    const besidePanel = offsetLeft > 0 ? canvasSize.height : offsetTop;
    const freeHeight = layer.kind === 'text' ? canvasSize.height / 4 : besidePanel;
    const middle = plus(layer, centerOf(layer.size));
    ref
      .notifier(editViewProvider)
      .update((view) => uncovering(view, canvasSize, middle, freeHeight));
  };
  return (
    <div ref={area} className={styles.area}>
      {isSelecting && isLayerPanelOpen && <EditLayerPanel selectedId={selectedId} />}
      {isSelecting ? <SelectionPanel key={selectedId} /> : <EditLinePanel />}
      <ToolRow
        canvasSize={canvasSize}
        isPenChosen={!isSelecting}
        showsLayers={isSelecting && isLayerPanelOpen}
        onAdded={uncover}
      />
    </div>
  );
}

function SelectionPanel() {
  const { editImageUiStateProvider } = useEditor();
  const look = useWatch(editImageUiStateProvider, (it) => lookOf(it.lastSelectedPaintObject));
  if (look?.kind === 'text') return <EditTextPanel look={look} />;
  return look?.kind === 'bubble' && <EditBubblePanel look={look} />;
}
