import { useWatch } from '@/state/react';
import type { Size } from '../../domain/geometry';
import { lookOf } from '../../domain/layer_look';
import { editImageUiStateProvider } from '../../state/edit_image_ui_state';
import { editToolsProvider } from '../../state/edit_tools';
import { EditBubblePanel } from './edit_bubble_panel';
import { EditLayerPanel } from './edit_layer_panel';
import { EditLinePanel } from './edit_line_panel';
import { EditTextPanel } from './edit_text_panel';
import styles from './panels.module.css';
import { ToolRow } from './tool_row';

/** The dark area over the foot of the canvas: the layers, the panel of what is at hand, the tools. */
export function EditPanels({ canvasSize }: { readonly canvasSize: Size }) {
  const isSelecting = useWatch(editToolsProvider, (tools) => tools.canvasMode === 'select');
  const isLayerPanelOpen = useWatch(editToolsProvider, (tools) => tools.isLayerPanelOpen);
  const selectedId = useWatch(editImageUiStateProvider, (it) => it.lastSelectedPaintObject?.id);
  return (
    <div className={styles.area}>
      {isSelecting && isLayerPanelOpen && <EditLayerPanel selectedId={selectedId} />}
      {isSelecting ? <SelectionPanel key={selectedId} /> : <EditLinePanel />}
      <ToolRow
        canvasSize={canvasSize}
        isPenChosen={!isSelecting}
        showsLayers={isSelecting && isLayerPanelOpen}
      />
    </div>
  );
}

function SelectionPanel() {
  const look = useWatch(editImageUiStateProvider, (it) => lookOf(it.lastSelectedPaintObject));
  if (look?.kind === 'text') return <EditTextPanel look={look} />;
  return look?.kind === 'bubble' && <EditBubblePanel look={look} />;
}
