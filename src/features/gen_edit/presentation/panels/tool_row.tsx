import { ChatCircleIcon } from '@phosphor-icons/react/dist/csr/ChatCircle';
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple';
import { StackIcon } from '@phosphor-icons/react/dist/csr/Stack';
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import { flushSync } from 'react-dom';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import { hasPicture } from '../../domain/edit_history';
import type { Size } from '../../domain/geometry';
import { newBubble, newText } from '../../domain/new_objects';
import type { Layer } from '../../domain/paint_object';
import { bubblePaths, bubbleShapesProvider } from '../../state/bubble_shapes';
import { editImageUiStateProvider } from '../../state/edit_image_ui_state';
import { editToolsProvider } from '../../state/edit_tools';
import { useToolNames } from '../tool_names';
import styles from './panels.module.css';
import { ToolButton } from './tool_button';

interface Props {
  readonly canvasSize: Size;
  readonly isPenChosen: boolean;
  readonly showsLayers: boolean;
  /** Called once the new bubble's panel is laid out. */
  readonly onBubbleAdded: () => void;
}

export function ToolRow({ canvasSize, isPenChosen, showsLayers, onBubbleAdded }: Props) {
  const l10n = useL10n();
  const names = useToolNames();
  const ref = useProviderRef();
  // The picture's arrival would wipe what was made before it.
  const isWaiting = !useWatch(editImageUiStateProvider, hasPicture);
  const shapes = useWatch(bubbleShapesProvider).value;

  const add = (layer: Layer) => {
    ref.notifier(editToolsProvider).setMode('select');
    ref.notifier(editImageUiStateProvider).addPaintObject(layer);
  };
  const addBubble = () => {
    const image = shapes?.bitmapOf(bubblePaths[0]);
    if (image === undefined) return;
    flushSync(() => add(newBubble(bubblePaths[0], image, canvasSize)));
    onBubbleAdded();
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
        onPressed={() => add(newText(canvasSize))}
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
