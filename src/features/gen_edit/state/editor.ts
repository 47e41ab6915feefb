import { notifierProvider, stateProvider } from '@/state';
import { plainView } from '../domain/affine_transformation';
import { EditImageUiStateNotifier } from './edit_image_ui_state';
import { EditToolsNotifier } from './edit_tools';

/** The providers of one open editor. The floating window may have another one with its own. */
export type Editor = ReturnType<typeof newEditor>;

export function newEditor() {
  return {
    editImageUiStateProvider: notifierProvider(() => new EditImageUiStateNotifier(), {
      name: 'editImageUiStateProvider',
    }),
    editToolsProvider: notifierProvider(() => new EditToolsNotifier(), {
      name: 'editToolsProvider',
    }),
    editViewProvider: stateProvider(() => plainView, { name: 'editViewProvider' }),
    /** Whether fingers are moving a layer or the view. */
    isMovingProvider: stateProvider(() => false, { name: 'isMovingProvider' }),
  };
}
