/*
 * Fits the base picture into the new canvas, takes one scale from the ratio of the picture widths,
 * and applies it to the objects of each history step and to the selection.
 */
import { basePicture, type EditImageUiState } from './edit_history';
import { centerOf, minus, plus, type Size } from './geometry';
import { newBasePicture } from './new_objects';
import type { PaintObject } from './paint_object';

/** Converts the whole history to another canvas size. Objects keep their place on the picture. */
export function refitted(state: EditImageUiState, canvas: Size): EditImageUiState {
  const picture = basePicture(state);
  if (picture === undefined) return state;
  const fitted = { ...newBasePicture(picture.image, canvas), id: picture.id };
  const scale = fitted.size.width / picture.size.width;

  const refit = (object: PaintObject): PaintObject => {
    if (object.kind === 'image') return fitted;
    // The center is converted, since `size` stays and only the scale factors change. At scale 0.5,
    // with both pictures at x = 0, an object 100 wide at x = 150 has its center moved from 200 to
    // 100, so its x becomes 50.
    const center = centerOf(object.size);
    const onPicture = minus(plus(object, center), picture);
    const place = { x: fitted.x + onPicture.x * scale, y: fitted.y + onPicture.y * scale };
    const { scaleX, scaleY } = object;
    return { ...object, ...minus(place, center), scaleX: scaleX * scale, scaleY: scaleY * scale };
  };
  const selected = state.lastSelectedPaintObject;
  return {
    ...state,
    paintObjectsTimeSeries: state.paintObjectsTimeSeries.map((objects) => objects.map(refit)),
    lastSelectedPaintObject: selected && refit(selected),
  };
}
