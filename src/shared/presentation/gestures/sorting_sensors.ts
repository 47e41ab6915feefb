import { KeyboardSensor, PointerSensor } from '@dnd-kit/react';

/** For buttons that can also be sorted: on a keyboard, Space lifts one and Enter presses it. */
export const sortingSensors = [
  PointerSensor,
  KeyboardSensor.configure({
    keyboardCodes: { ...KeyboardSensor.defaults.keyboardCodes, start: ['Space'] },
  }),
];
