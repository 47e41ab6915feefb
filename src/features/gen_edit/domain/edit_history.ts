import type { ImageObject, PaintObject } from './paint_object';

/** Everything on the canvas, from back to front. */
export type PaintObjects = readonly PaintObject[];

/** Each step is a complete list. The steps share their objects, and thereby the bitmaps. */
export interface EditImageUiState {
  readonly paintObjectsTimeSeries: readonly PaintObjects[];
  readonly currentTimeSeriesIndex: number;
  readonly lastSelectedPaintObject: PaintObject | undefined;
  /** Whether another picture is loading, which will replace all this. */
  readonly isLoading: boolean;
}

export function historyFrom(objects: PaintObjects): EditImageUiState {
  return {
    paintObjectsTimeSeries: [objects],
    currentTimeSeriesIndex: 0,
    lastSelectedPaintObject: undefined,
    isLoading: false,
  };
}

export function currentPaintObjects(state: EditImageUiState): PaintObjects {
  return state.paintObjectsTimeSeries[state.currentTimeSeriesIndex]!;
}

/** The picture being edited, which is behind everything else. */
export function basePicture(state: EditImageUiState): ImageObject | undefined {
  const [picture] = currentPaintObjects(state);
  return picture?.kind === 'image' ? picture : undefined;
}

export function hasPicture(state: EditImageUiState): boolean {
  return basePicture(state) !== undefined;
}

export function canSave(state: EditImageUiState): boolean {
  return hasPicture(state) && !state.isLoading;
}

export function canUndo(state: EditImageUiState): boolean {
  return state.currentTimeSeriesIndex > 0;
}

export function canRedo(state: EditImageUiState): boolean {
  return state.currentTimeSeriesIndex < state.paintObjectsTimeSeries.length - 1;
}

/** Adds a step, and drops those that were undone. */
export function pushed(state: EditImageUiState, objects: PaintObjects): EditImageUiState {
  const index = state.currentTimeSeriesIndex + 1;
  return {
    ...state,
    paintObjectsTimeSeries: [...state.paintObjectsTimeSeries.slice(0, index), objects],
    currentTimeSeriesIndex: index,
  };
}

/** Replaces the current step, and keeps all others. */
export function amended(state: EditImageUiState, objects: PaintObjects): EditImageUiState {
  const { paintObjectsTimeSeries: steps, currentTimeSeriesIndex: index } = state;
  return { ...state, paintObjectsTimeSeries: steps.with(index, objects) };
}

export function selecting(
  state: EditImageUiState,
  object: PaintObject | undefined,
): EditImageUiState {
  return { ...state, lastSelectedPaintObject: object };
}

export function undone(state: EditImageUiState): EditImageUiState {
  return canUndo(state) ? at(state, state.currentTimeSeriesIndex - 1) : state;
}

export function redone(state: EditImageUiState): EditImageUiState {
  return canRedo(state) ? at(state, state.currentTimeSeriesIndex + 1) : state;
}

function at(state: EditImageUiState, currentTimeSeriesIndex: number): EditImageUiState {
  return selecting({ ...state, currentTimeSeriesIndex }, undefined);
}
