/*
 * Shows the controls for the selected speech bubble: shape, opacity, aspect, color and mirroring.
 * Changes reach the editor through `act` from useSelection, as an updated copy of the layer.
 * Shape, color and opacity are baked into the bubble's bitmap, so they share a path that looks up
 * a new one; mirroring and aspect only change properties.
 */
import { DropHalfIcon } from '@phosphor-icons/react/dist/csr/DropHalf';
import { FlipHorizontalIcon } from '@phosphor-icons/react/dist/csr/FlipHorizontal';
import { FrameCornersIcon } from '@phosphor-icons/react/dist/csr/FrameCorners';
import { useRef } from 'react';
import { useWatch } from '@/state/react';
import { type Color, opacityOf, withOpacity } from '../../domain/color';
import type { EditImageUiState } from '../../domain/edit_history';
import { aspectOf, aspectRange } from '../../domain/layer_changes';
import type { BubbleObject } from '../../domain/paint_object';
import { bubbleFillColorChoice } from '../../domain/palettes';
import { bubbleShapesProvider } from '../../state/bubble_shapes';
import { useToolNames } from '../tool_names';
import { useEditor } from '../use_editor';
import { HorizontalColorPicker, ShapePicker } from './pickers';
import { SelectedLayerPanel } from './selected_layer_panel';
import { SliderRow } from './slider_row';
import { ToolButton } from './tool_button';
import { useSelection } from './use_selection';

/**
 * The opacity is part of the color. Picking from the palette therefore carries the current opacity
 * over, and the opacity slider keeps the current color.
 */
export function EditBubblePanel({ look }: { readonly look: BubbleObject }) {
  const { imagePath, color, isMirrored } = look;
  const names = useToolNames();
  const act = useSelection();
  const shapes = useWatch(bubbleShapesProvider).value;

  // The style is spread last, over the layer that `act` passes in, so the layer's other properties
  // stay as they are.
  const restyle = (style: Partial<Omit<BubbleObject, 'kind'>>) =>
    act((editor, layer) => editor.updatePaintObject({ ...layer, ...style }));
  // Path, color and image change together, so that the properties keep describing the bitmap.
  // While the shapes aren't loaded, or if there is no bitmap for this pair, the bubble stays
  // unchanged.
  const fill = (path: string, tint: Color) => {
    const image = shapes?.bitmapOf(path, tint);
    if (image) restyle({ imagePath: path, color: tint, image });
  };
  const mirror = (
    <ToolButton
      icon={FlipHorizontalIcon}
      label={names.mirror}
      onPressed={() => restyle({ isMirrored: !isMirrored })}
    />
  );
  return (
    <SelectedLayerPanel name={names.bubble} buttons={mirror}>
      <ShapePicker current={imagePath} onPicked={(path) => fill(path, color)} />
      <SliderRow
        icon={DropHalfIcon}
        label={names.opacity}
        value={Math.round(opacityOf(color) * 10) / 10}
        min={0.1}
        max={1}
        step={0.1}
        onChanged={(opacity) => fill(imagePath, withOpacity(color, opacity))}
      />
      <AspectSlider />
      <HorizontalColorPicker
        palette={bubbleFillColorChoice}
        current={color}
        onPicked={(picked) => fill(imagePath, withOpacity(picked, opacityOf(color)))}
      />
    </SelectedLayerPanel>
  );
}

function AspectSlider() {
  const names = useToolNames();
  const { editImageUiStateProvider } = useEditor();
  const act = useSelection();
  const aspect = useWatch(editImageUiStateProvider, selectedAspect);
  // Constant during a drag: for a bubble beyond the slider's range it would change with each step.
  const base = useRef<number>(undefined);

  const stretch = (value: number) =>
    act((editor, layer) => {
      // The scaleX that belongs to the slider value 1, taken at the first step of a drag. With a
      // scaleX of 3 and an aspect of 1.5 it is 2, so moving the slider to 0.75 sets scaleX to 1.5.
      // The height isn't touched.
      base.current ??= layer.scaleX / aspectOf(layer);
      const scaleX = base.current * value;
      // A step that ends at the same scale makes no update.
      if (scaleX !== layer.scaleX) editor.updatePaintObject({ ...layer, scaleX });
    });
  return (
    <SliderRow
      icon={FrameCornersIcon}
      label={names.aspect}
      value={aspect}
      {...aspectRange}
      step={0.15}
      onChangeStart={() => {
        // Each drag computes its base anew, as the layer may have been scaled, or another one
        // selected, since the last.
        base.current = undefined;
      }}
      onChanged={stretch}
    />
  );
}

/** Rounded, as the last digits would change with each move of a pinch. */
function selectedAspect({ lastSelectedPaintObject: selected }: EditImageUiState): number {
  // An aspect of 1.2345 becomes 1.23. Without a selection the slider shows 1.
  return selected ? Math.round(aspectOf(selected) * 100) / 100 : 1;
}
