import { at, clipped, linear, path } from '../kit/svg';
import { bothSides, fill, line, shaded } from './brush';
import type { Frame } from './frame';

function cloth(shape: string, color: string, pattern = ''): string {
  return (
    line(shape, shaded(color, 0.16), 3) +
    fill(shape, linear([`${color} 30%`, `${shaded(color, 0.08)} 100%`])) +
    (pattern && clipped(path(shape, ''), pattern))
  );
}

/** Covers the body from the shoulders to `hemY`; `ease` lets it hang loose at the waist. */
export function top(frame: Frame, color: string, hemY: number, ease = 0, pattern = ''): string {
  const { shoulder, chest, bust, shoulderY, waistY, hipY } = frame;
  const waist = frame.waist + ease;
  const hem = waist + (frame.hip + 4 - waist) * Math.min(1, (hemY - waistY) / (hipY - waistY));
  const chestY = (shoulderY + waistY) / 2;
  const shape = `M-20 ${shoulderY - 12} H20 L${shoulder - frame.arm * 0.36} ${shoulderY + 1} L${chest - bust} ${shoulderY + 30} Q${chest + bust} ${chestY} ${waist} ${waistY} L${hem} ${hemY} Q0 ${hemY + 14} ${-hem} ${hemY} L${-waist} ${waistY} Q${-chest - bust} ${chestY} ${bust - chest} ${shoulderY + 30} L${frame.arm * 0.36 - shoulder} ${shoulderY + 1}Z`;
  const foldY = chestY + 6;
  const fold = `M${-chest} ${foldY} Q0 ${foldY + bust * 2.6} ${chest} ${foldY} Q0 ${foldY + bust * 5.6} ${-chest} ${foldY}Z`;
  return cloth(shape, color, pattern + fill(fold, shaded(color, 0.5), 0.13));
}

/** Hangs from the waist to `hemY`, where it is `flare` times as wide as the hips. */
export function skirt(frame: Frame, color: string, hemY: number, flare: number, pattern = '') {
  const { waist, hip, waistY, hipY } = frame;
  const hem = hip + 57 * (flare - 1) * frame.detail;
  const shape = `M${-waist} ${waistY} H${waist} Q${hip + (hem - hip) * 0.4 + 4} ${hipY - 10} ${hem} ${hemY} Q0 ${hemY + hem * 0.36} ${-hem} ${hemY} Q${-hip - (hem - hip) * 0.4 - 4} ${hipY - 10} ${-waist} ${waistY}Z`;
  return cloth(shape, color, pattern);
}

export function pleats({ waist, waistY, hipY }: Frame, color: string): string {
  const length = (hipY - waistY) * 5;
  const folds = [0.2, 0.62].map(
    (share) => `M${waist * share} ${waistY + 12} l${length * share * 0.42} ${length}`,
  );
  return bothSides(line(folds.join(''), shaded(color, 0.3), 3, 0.5));
}

/** A line of colour that follows a skirt's hem. */
export function trim(hemY: number, color: string, width: number): string {
  return line(`M-130 ${hemY - 22} Q0 ${hemY + 34} 130 ${hemY - 22}`, color, width);
}

export function belt({ waist, waistY, detail }: Frame, color: string, height: number, ease = 0) {
  const [half, rise] = [waist + ease + 2, (height * detail) / 2];
  return fill(
    `M${-half} ${waistY - rise} Q0 ${waistY - rise + 6} ${half} ${waistY - rise} V${waistY + rise} Q0 ${waistY + rise + 8} ${-half} ${waistY + rise}Z`,
    color,
  );
}

/** For what is drawn around the base of the neck, in the measures of a grown figure. */
export function atCollar({ shoulderY, detail }: Frame, content: string): string {
  return at({ y: shoulderY - 10, scale: detail }, content);
}
