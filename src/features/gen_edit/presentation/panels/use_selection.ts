import { useProviderRef } from '@/state/react';
import { isLayer, type Layer } from '../../domain/paint_object';
import type { EditImageUiStateNotifier } from '../../state/edit_image_ui_state';
import { useEditor } from '../use_editor';

type Act = (editor: EditImageUiStateNotifier, layer: Layer) => void;

/** Acts on the selected layer as it is at that moment: a panel doesn't hear of its moves. */
export function useSelection(): (act: Act) => void {
  const ref = useProviderRef();
  const { editImageUiStateProvider } = useEditor();
  return (act) => {
    const selected = ref.read(editImageUiStateProvider).lastSelectedPaintObject;
    if (isLayer(selected)) act(ref.notifier(editImageUiStateProvider), selected);
  };
}
