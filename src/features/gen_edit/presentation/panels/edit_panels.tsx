import { useRef } from 'react';
import { useProviderRef, useWatch } from '@/state/react';
import { uncoveringCenter } from '../../domain/affine_transformation';
import type { Size } from '../../domain/geometry';
import { lookOf } from '../../domain/layer_look';
import { editImageUiStateProvider } from '../../state/edit_image_ui_state';
import { editToolsProvider, editViewProvider } from '../../state/edit_tools';
import { EditBubblePanel } from './edit_bubble_panel';
import { EditLayerPanel } from './edit_layer_panel';
import { EditLinePanel } from './edit_line_panel';
import { EditTextPanel } from './edit_text_panel';
import styles from './panels.module.css';
import { ToolRow } from './tool_row';

/** The dark area over the foot of the canvas: the layers, the panel of what is at hand, the tools. */
export function EditPanels({ canvasSize }: { readonly canvasSize: Size }) {
  const ref = useProviderRef();
  const area = useRef<HTMLDivElement>(null);
  const isSelecting = useWatch(editToolsProvider, (tools) => tools.canvasMode === 'select');
  const isLayerPanelOpen = useWatch(editToolsProvider, (tools) => tools.isLayerPanelOpen);
  const selectedId = useWatch(editImageUiStateProvider, (it) => it.lastSelectedPaintObject?.id);

  // A bubble begins in the centre, which on a low screen is behind its own panel.
  const uncoverBubble = () => {
    const freeHeight = area.current!.offsetTop;
    ref.notifier(editViewProvider).update((view) => uncoveringCenter(view, canvasSize, freeHeight));
  };
  return (
    <div ref={area} className={styles.area}>
      {isSelecting && isLayerPanelOpen && <EditLayerPanel selectedId={selectedId} />}
      {isSelecting ? <SelectionPanel key={selectedId} /> : <EditLinePanel />}
      <ToolRow
        canvasSize={canvasSize}
        isPenChosen={!isSelecting}
        showsLayers={isSelecting && isLayerPanelOpen}
        onBubbleAdded={uncoverBubble}
      />
    </div>
  );
}

function SelectionPanel() {
  const look = useWatch(editImageUiStateProvider, (it) => lookOf(it.lastSelectedPaintObject));
  if (look?.kind === 'text') return <EditTextPanel look={look} />;
  return look?.kind === 'bubble' && <EditBubblePanel look={look} />;
}
