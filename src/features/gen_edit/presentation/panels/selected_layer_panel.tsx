/*
 * Gives the panels of texts and bubbles their shared buttons: resizing, changing the order,
 * deleting and closing. The buttons of the calling panel come first in the header, and its other
 * controls go below as children. Every press goes through useSelection, so it works on the layer
 * as it is then, and does nothing if no layer is selected.
 */
import { MagnifyingGlassMinusIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlassMinus';
import { MagnifyingGlassPlusIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlassPlus';
import { SelectionBackgroundIcon } from '@phosphor-icons/react/dist/csr/SelectionBackground';
import { SelectionForegroundIcon } from '@phosphor-icons/react/dist/csr/SelectionForeground';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import type { ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { enlarged, shrunk } from '../../domain/layer_changes';
import { useToolNames } from '../tool_names';
import { Panel } from './panel';
import { ToolButton } from './tool_button';
import { useSelection } from './use_selection';

interface Props {
  readonly name: string;
  /** The buttons for this kind of layer only. */
  readonly buttons: ReactNode;
  readonly children: ReactNode;
}

/** The common part of the panels for texts and bubbles. */
export function SelectedLayerPanel({ name, buttons, children }: Props) {
  const l10n = useL10n();
  const names = useToolNames();
  // Pressing enlarge twice builds the second size on the first, as the layer is read anew each
  // time. Each of these updates is an undo step of its own.
  const act = useSelection();
  const header = (
    <>
      {buttons}
      <ToolButton
        icon={MagnifyingGlassMinusIcon}
        label={names.shrink}
        onPressed={() => act((editor, layer) => editor.updatePaintObject(shrunk(layer)))}
      />
      <ToolButton
        icon={MagnifyingGlassPlusIcon}
        label={names.enlarge}
        onPressed={() => act((editor, layer) => editor.updatePaintObject(enlarged(layer)))}
      />
      <ToolButton
        icon={SelectionBackgroundIcon}
        label={names.sendBack}
        onPressed={() => act((editor, layer) => editor.sendPaintObjectToBack(layer))}
      />
      <ToolButton
        icon={SelectionForegroundIcon}
        label={names.bringForward}
        onPressed={() => act((editor, layer) => editor.bringPaintObjectToFront(layer))}
      />
      <ToolButton
        icon={TrashIcon}
        label={l10n.delete}
        onPressed={() => act((editor, layer) => editor.deletePaintObject(layer))}
      />
    </>
  );
  // Closing means deselecting: the panel is shown for the selected layer, so it goes away with the
  // selection. No undo step is added.
  return (
    <Panel name={name} header={header} onClose={() => act((it) => it.deSelectPaintObject())}>
      {children}
    </Panel>
  );
}
