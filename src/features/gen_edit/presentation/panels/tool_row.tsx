/*
 * Switches between the pen and the layers, and adds new texts and bubbles. An added layer is
 * placed with regard to the part of the canvas in view, then selected in the state, and reported
 * to the parent once its panel is in the page. The tools stay disabled until there is a picture,
 * which the code for adding relies on.
 */
import { ChatCircleIcon } from '@phosphor-icons/react/dist/csr/ChatCircle';
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple';
import { StackIcon } from '@phosphor-icons/react/dist/csr/Stack';
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import { flushSync } from 'react-dom';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import { AffineTransFormer, transformedBack } from '../../domain/affine_transformation';
import { basePicture, hasPicture } from '../../domain/edit_history';
import type { Size } from '../../domain/geometry';
import { newBubble, newText, startOnPicture } from '../../domain/new_objects';
import { type Layer, placeOf } from '../../domain/paint_object';
import { bubblePaths, bubbleShapesProvider } from '../../state/bubble_shapes';
import { useToolNames } from '../tool_names';
import { useEditor } from '../use_editor';
import styles from './panels.module.css';
import { ToolButton } from './tool_button';

interface Props {
  readonly canvasSize: Size;
  readonly isPenChosen: boolean;
  readonly showsLayers: boolean;
  /** Called once the panel of the new text or bubble is laid out. */
  readonly onAdded: (layer: Layer) => void;
}

export function ToolRow({ canvasSize, isPenChosen, showsLayers, onAdded }: Props) {
  const l10n = useL10n();
  const names = useToolNames();
  const ref = useProviderRef();
  const { editImageUiStateProvider, editToolsProvider, editViewProvider } = useEditor();
  // Objects added before the picture is loaded would be dropped when it arrives.
  const isWaiting = !useWatch(editImageUiStateProvider, hasPicture);
  // Undefined until the shapes are loaded, and the bubble button is disabled so long.
  const shapes = useWatch(bubbleShapesProvider).value;

  const add = (layer: Layer) => {
    // There is a picture here, since the buttons that lead to this are disabled without one.
    const picture = basePicture(ref.read(editImageUiStateProvider))!;
    // The values from startOnPicture are spread last and win over those of the new layer.
    const added = { ...layer, ...startOnPicture(layer, placeOf(picture)) };
    // React would otherwise render later, and onAdded would measure the area without the new
    // layer's panel. The mode is set too, because that panel is shown only while selecting.
    flushSync(() => {
      ref.notifier(editToolsProvider).setMode('select');
      ref.notifier(editImageUiStateProvider).addPaintObject(added);
    });
    onAdded(added);
  };
  /** The canvas point at these fractions of the screen's width and height. */
  const pointAt = (share: number) => {
    // The view may be zoomed or moved, so the screen point is mapped back through it. On a canvas
    // of 600 by 900, a share of 1/2 is the screen point (300, 450), and 1/6 is (100, 150); only in
    // an unchanged view are these the canvas points too.
    const view = AffineTransFormer.from(ref.read(editViewProvider), canvasSize);
    return transformedBack(view, { x: canvasSize.width * share, y: canvasSize.height * share });
  };
  const addBubble = () => {
    // A shape that failed to load has no bitmap, and then no bubble is added.
    const image = shapes?.bitmapOf(bubblePaths[0]);
    if (image !== undefined) add(newBubble(bubblePaths[0], image, pointAt(1 / 2)));
  };
  return (
    <div className={styles.tools}>
      <ToolButton
        icon={PencilSimpleIcon}
        label={names.pen}
        isOn={isPenChosen}
        isDisabled={isWaiting}
        onPressed={() => ref.notifier(editToolsProvider).setMode('drawStandBy')}
      />
      <ToolButton
        icon={TextTIcon}
        label={names.text}
        isDisabled={isWaiting}
        onPressed={() => add(newText(pointAt(1 / 6)))}
      />
      <ToolButton
        icon={ChatCircleIcon}
        label={names.bubble}
        isDisabled={isWaiting || shapes === undefined}
        onPressed={addBubble}
      />
      <ToolButton
        icon={StackIcon}
        label={l10n.labelLayer}
        isOn={showsLayers}
        isDisabled={isWaiting}
        onPressed={() => ref.notifier(editToolsProvider).toggleLayerPanel()}
      />
    </div>
  );
}
