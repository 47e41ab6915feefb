import { Notifier } from '@/state';
import { black } from '../domain/color';
import type { Pen } from '../domain/paint_object';

/** `select`: a finger moves what it touches. `drawStandBy`: it will draw. `drawing`: it draws. */
type CanvasMode = 'select' | 'drawStandBy' | 'drawing';

/** The settings around the canvas. Undo and Reset don't change them. */
interface EditTools {
  readonly canvasMode: CanvasMode;
  /** The pen for the next stroke. */
  readonly pen: Pen;
  readonly isLayerPanelOpen: boolean;
}

export class EditToolsNotifier extends Notifier<EditTools> {
  override build(): EditTools {
    return {
      canvasMode: 'select',
      pen: { color: black, strokeWidth: 5, isStraight: false },
      isLayerPanelOpen: false,
    };
  }

  setMode(canvasMode: CanvasMode): void {
    this.state = { ...this.state, canvasMode };
  }

  changePen(changes: Partial<Pen>): void {
    this.state = { ...this.state, pen: { ...this.state.pen, ...changes } };
  }

  toggleLayerPanel(): void {
    const isLayerPanelOpen = !this.state.isLayerPanelOpen;
    this.state = { ...this.state, canvasMode: 'select', isLayerPanelOpen };
  }
}
