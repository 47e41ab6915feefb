/*
 * Stacks the layer panel, the panel for the selected layer or for lines, and the tools, and shifts
 * the view where they would hide what is being edited. The state is watched in narrow slices, so
 * that unrelated changes needn't render the area. The view is shifted at two times: when the tool
 * row reports an added layer, and while the keyboard is open over a selected text.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { keyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useProviderRef, useWatch } from '@/state/react';
import { AffineTransFormer, transformed, uncovering } from '../../domain/affine_transformation';
import { centerOf, origin, type Point, type Size } from '../../domain/geometry';
import { lookOf } from '../../domain/layer_look';
import { isLayer, type Layer, type TextObject } from '../../domain/paint_object';
import { textRuns } from '../../domain/text_layout';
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
  const typedAt = useWatch(editImageUiStateProvider, ({ lastSelectedPaintObject: selected }) =>
    selected?.kind === 'text' ? lastRunOf(selected)[0].y : undefined,
  );

  // A new bubble or text may be covered by its own panel.
  const uncover = (layer: Layer) => {
    const { offsetLeft, offsetTop, offsetHeight } = area.current!;
    // An area that starts right of the left edge is taken to stand beside the canvas, so its full
    // height is free. Otherwise it lies across the canvas, and only the part above its top is
    // free: with offsetLeft 0 and offsetTop 420, that is 420.
    const freeHeight = offsetLeft > 0 ? offsetHeight : offsetTop;
    const toCanvas = AffineTransFormer.fromPaintObject(layer);
    // People type at a text's end.
    const inSight = layer.kind === 'text' ? lastRunOf(layer) : [centerOf(layer.size)];
    const points = inSight.map((point) => transformed(toCanvas, point));
    ref
      .notifier(editViewProvider)
      .update((view) => uncovering(view, canvasSize, points, freeHeight));
  };
  // An effect event sees the current selection and canvas size without making the effect below
  // depend on them.
  const uncoverTyped = useEffectEvent(() => {
    const { lastSelectedPaintObject: selected } = ref.read(editImageUiStateProvider);
    if (isLayer(selected) && keyboardIsOpen()) uncover(selected);
  });
  // The keyboard opens after the text was added, and the typing goes on in other places.
  useEffect(() => {
    // Without a selected text there is nothing to follow, and no listener is added. The effect
    // runs again when the last run gets another y, as after a line break.
    if (typedAt === undefined) return;
    const follow = () => uncoverTyped();
    // If the keyboard is already open, no resize may come, so the first check is made at once.
    follow();
    window.visualViewport?.addEventListener('resize', follow);
    return () => window.visualViewport?.removeEventListener('resize', follow);
  }, [typedAt]);
  // The key on SelectionPanel mounts it anew for another layer; the text field's autoFocus works
  // only on mounting.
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

/** The top and the foot of a text's last line, or of the last character in a column. */
function lastRunOf(text: TextObject): readonly [Point, Point] {
  // A text without runs falls back to the origin, so an empty text still has a place to show.
  const { x, y } = textRuns(text).at(-1) ?? origin;
  return [
    { x, y },
    { x, y: y + text.fontSize },
  ];
}

function SelectionPanel() {
  const { editImageUiStateProvider } = useEditor();
  const look = useWatch(editImageUiStateProvider, (it) => lookOf(it.lastSelectedPaintObject));
  if (look?.kind === 'text') return <EditTextPanel look={look} />;
  return look?.kind === 'bubble' && <EditBubblePanel look={look} />;
}
