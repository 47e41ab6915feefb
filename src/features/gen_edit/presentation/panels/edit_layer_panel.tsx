/*
 * Lists the editor's layers as tiles that can be sorted by dragging. The ids come from the
 * editor's state, and a drop only asks the editor to reorder its objects; the new order then
 * returns through the same watched state. The panel keeps no order of its own.
 */
import { DragDropProvider, type DragEndEvent } from '@dnd-kit/react';
import { isSortable } from '@dnd-kit/react/sortable';
import { useL10n } from '@/shared/l10n/use_l10n';
import { scrolledByMouse } from '@/shared/presentation/gestures/scrolled_by_mouse';
import { sortingSensors } from '@/shared/presentation/gestures/sorting_sensors';
import { useProviderRef, useWatch } from '@/state/react';
import { currentPaintObjects, type EditImageUiState } from '../../domain/edit_history';
import { isLayer } from '../../domain/paint_object';
import { useEditor } from '../use_editor';
import styles from './edit_layer_panel.module.css';
import { LayerTile } from './layer_tile';
import { Panel } from './panel';

/** The texts and bubbles from back to front. A long press lifts a tile, to drag it elsewhere. */
export function EditLayerPanel({ selectedId }: { readonly selectedId: string | undefined }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { editImageUiStateProvider, editToolsProvider } = useEditor();
  const ids = useWatch(editImageUiStateProvider, layerIds);

  const drop = ({ canceled, operation: { source } }: DragEndEvent) => {
    // A canceled drag or a tile dropped in its old place must not reach the editor. isSortable
    // also narrows the type, which gives access to the two indexes.
    if (canceled || !isSortable(source) || source.index === source.initialIndex) return;
    const { initialIndex, index } = source;
    // `index` is the tile's final index; the editor's index counts the tile in its old place, too.
    const before = index > initialIndex ? index + 1 : index;
    // With tiles A, B and C, dragging A to the end gives 0 and 3, which means behind C. Dragging C
    // to the front gives 2 and 0.
    ref.notifier(editImageUiStateProvider).reorderPaintObjects(initialIndex, before);
  };
  return (
    <Panel
      name={l10n.labelLayer}
      header={<h2 className={styles.title}>{l10n.labelLayer}</h2>}
      onClose={() => ref.notifier(editToolsProvider).toggleLayerPanel()}
    >
      <DragDropProvider sensors={sortingSensors} onDragEnd={drop}>
        <div ref={scrolledByMouse} className={styles.tiles}>
          {ids.map((id, index) => (
            <LayerTile key={id} id={id} index={index} isSelected={id === selectedId} />
          ))}
        </div>
      </DragDropProvider>
    </Panel>
  );
}

/**
 * Keeps the painting order, so the first id is the layer furthest back. The indexes of a drop are
 * positions in this list, which leaves out objects that aren't layers.
 */
function layerIds(state: EditImageUiState): readonly string[] {
  return currentPaintObjects(state)
    .filter(isLayer)
    .map(({ id }) => id);
}
