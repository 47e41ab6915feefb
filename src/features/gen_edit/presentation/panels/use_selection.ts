import { useProviderRef } from '@/state/react';
import { isLayer, type Layer } from '../../domain/paint_object';
import type { EditImageUiStateNotifier } from '../../state/edit_image_ui_state';
import { useEditor } from '../use_editor';

type Act = (editor: EditImageUiStateNotifier, layer: Layer) => void;

/** Reads the selected layer at the time of the call, as panels are not notified of its moves. */
export function useSelection(): (act: Act) => void {
  const ref = useProviderRef();
  const { editImageUiStateProvider } = useEditor();
  return (act) => {
    const selected = ref.read(editImageUiStateProvider).lastSelectedPaintObject;
    if (isLayer(selected)) act(ref.notifier(editImageUiStateProvider), selected);
  };
}
