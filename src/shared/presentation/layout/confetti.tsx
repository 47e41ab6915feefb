import { type CSSProperties, useState } from 'react';
import styles from './confetti.module.css';

const colors = [
  'var(--brand-300)',
  'var(--orange)',
  'var(--ticket)',
  '#3d9bff',
  '#ff5c8a',
  '#ffd54a',
];
const pieceCount = 64;

/** Flies up once over a dialog with good news. */
export function Confetti() {
  const [pieces] = useState(() => Array.from({ length: pieceCount }, throwPiece));
  return (
    <div className={styles.sky} aria-hidden="true">
      {pieces.map((style, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change
        <span key={index} className={styles.piece} style={style} />
      ))}
    </div>
  );
}

/** Pieces start from the two lower corners in turn. */
function throwPiece(_: unknown, index: number): CSSProperties {
  const direction = index % 2 === 0 ? 1 : -1;
  return {
    left: direction === 1 ? '-4%' : '102%',
    background: colors[index % colors.length],
    '--drift': `${direction * between(8, 80)}cqw`,
    '--rise': `${-between(50, 104)}cqh`,
    '--turn': `${direction * between(360, 1080)}deg`,
    '--late': `${between(0, 240)}ms`,
  } as CSSProperties;
}

function between(least: number, most: number): number {
  return least + Math.random() * (most - least);
}
