import { colors } from '../kit/colors';
import { at } from '../kit/svg';
import type { Legwear, Sleeve } from './body';
import { blossom, bothSides, bow, fill, GOLD, line, lit, oval, shaded, WHITE } from './brush';
import { type Frame, legY } from './frame';
import { atCollar, belt, pleats, skirt, top, trim } from './garments';
import type { Look, Outfit } from './look';

/** An outfit in the layers in which it is put on. */
export interface Clothes {
  readonly behind?: string;
  readonly legwear: Legwear;
  readonly body: string;
  readonly sleeve: Sleeve;
  /** Lies over the neck and the shoulders. */
  readonly collar: string;
}

type Tailor = (frame: Frame, color: string, isMale: boolean) => Clothes;

const NAVY = '#37345F';
const LEATHER = '#74463A';
const trousers: Legwear = { color: NAVY, from: 0, shoes: LEATHER };
const kneeSocks: Legwear = { color: NAVY, from: 0.56, shoes: LEATHER };
const boots: Legwear = { color: LEATHER, from: 0.66, shoes: LEATHER };

function pleatedSkirt(frame: Frame, color: string): string {
  const hemY = legY(frame, 0.32);
  return skirt(frame, color, hemY, 1.7, pleats(frame, color) + trim(hemY - 4, WHITE, 4));
}

const sailor: Tailor = (frame, color, isMale) => ({
  legwear: isMale ? trousers : kneeSocks,
  body: (isMale ? '' : pleatedSkirt(frame, color)) + top(frame, WHITE, frame.waistY + 12, 3),
  sleeve: { color: WHITE, cut: 'long', cuff: color },
  collar: atCollar(
    frame,
    bothSides(fill('M19 -5 L52 7 L58 30 L0 62 L0 38Z', color) + line('M50 25 L4 52', WHITE, 3)) +
      at({ y: 56, scale: 0.78 }, bow(colors.coral)),
  ),
});

const shirt: Tailor = (frame, color, isMale) => ({
  legwear: isMale ? { ...trousers, color: '#8D8AAE' } : kneeSocks,
  body:
    (isMale ? '' : pleatedSkirt(frame, '#8D8AAE')) +
    top(
      frame,
      color,
      frame.hipY - 4,
      2,
      line(`M0 ${frame.shoulderY} V${frame.soleY}`, shaded(color, 0.35), 3),
    ) +
    buttons(frame, 7),
  sleeve: { color, cut: 'long', cuff: WHITE },
  collar: atCollar(
    frame,
    fill('M-24 0 L0 20 L24 0 L22 36 L0 92 L-22 36Z', WHITE) +
      fill('M-6 20 H6 L4 31 L9 68 L0 86 L-9 68 L-4 31Z', colors.orange) +
      bothSides(
        fill('M25 -1 L42 28 L31 35 L37 45 L0 98 L21 36Z', lit(color, 0.16)) +
          fill('M17 -9 L27 0 L17 32 L0 19Z', '#EDE6F8'),
      ),
  ),
});

const dress: Tailor = (frame, color) => {
  const hemY = legY(frame, 0.42);
  const lace = [-2, -1, 0, 1, 2].map((step) => oval(step * 12.5, 32 - step * step * 6.5, 10));
  const sash = shaded(color, 0.3);
  return {
    legwear: { color: WHITE, from: 0.82, shoes: sash },
    body:
      skirt(frame, WHITE, hemY + 13 * frame.detail, 2.1) +
      skirt(frame, color, hemY, 2.05, pleats(frame, lit(color, 0.2))) +
      top(frame, color, frame.waistY) +
      belt(frame, sash, 16) +
      at({ y: frame.waistY + 3, scale: 0.6 * frame.detail }, bow(WHITE)),
    sleeve: { color: lit(color, 0.1), cut: 'puffed', cuff: WHITE },
    collar: atCollar(frame, lace.map((scallop) => fill(scallop, WHITE)).join('')),
  };
};

const hoodie: Tailor = (frame, color, isMale) => {
  const pocket = 'M-24 -14 H24 L36 22 H-36Z';
  return {
    behind: atCollar(frame, fill(oval(0, 2, 56, 26), shaded(color, 0.24))),
    legwear: { ...(isMale ? trousers : kneeSocks), shoes: WHITE },
    body:
      (isMale ? '' : pleatedSkirt(frame, NAVY)) +
      top(frame, color, frame.hipY, 11) +
      at({ y: frame.waistY + 12, scale: frame.detail }, fill(pocket, shaded(color, 0.12))),
    sleeve: { color, cut: 'long', cuff: shaded(color) },
    collar: atCollar(
      frame,
      bothSides(
        line('M12 36 V76', WHITE, 4.5) +
          fill('M20 -8 C40 -14 58 -4 54 12 C48 32 20 42 0 42 V26 Q18 16 20 -8Z', lit(color, 0.22)),
      ),
    ),
  };
};

const kimono: Tailor = (frame, color, isMale) => {
  const flowers = [
    [-34, 0.04],
    [28, 0.2],
    [-22, 0.4],
    [36, 0.56],
    [-36, 0.72],
    [10, 0.82],
  ]
    .map(([x = 0, share = 0]) =>
      at(
        { x, y: legY(frame, share), scale: 0.6 * frame.detail, turn: x },
        blossom(lit(color, 0.75)),
      ),
    )
    .join('');
  const overlap = line(`M22 ${frame.waistY} V${frame.soleY}`, shaded(color), 3);
  return {
    legwear: { color: WHITE, from: 0.7, shoes: '#D9444F' },
    body:
      skirt(frame, color, legY(frame, 0.86), 1.04, overlap + (isMale ? '' : flowers)) +
      top(frame, color, frame.waistY, 3) +
      belt(frame, isMale ? NAVY : '#FFF0C9', isMale ? 26 : 50, 5) +
      belt(frame, isMale ? WHITE : '#D9444F', 5, 5),
    sleeve: { color, cut: 'wide', cuff: lit(color, 0.7) },
    collar: atCollar(
      frame,
      line('M-23 0 L2 38', lit(color, 0.8), 11) +
        line('M23 0 L-24 78', shaded(color), 14) +
        line('M23 0 L-24 78', lit(color, 0.8), 11),
    ),
  };
};

const coat: Tailor = (frame, color, isMale) => ({
  legwear: isMale ? trousers : boots,
  body:
    skirt(
      frame,
      color,
      legY(frame, 0.42),
      isMale ? 1.35 : 1.65,
      line(`M0 0 V${frame.soleY}`, shaded(color, 0.3), 3),
    ) +
    top(frame, color, frame.waistY, 1) +
    belt(frame, shaded(color, 0.35), 14) +
    bothSides(buttons(frame, 17)),
  sleeve: { color, cut: 'long', cuff: lit(color, 0.75) },
  collar: atCollar(
    frame,
    fill('M-20 -10 Q0 2 20 -10 L24 10 L0 56 L-24 10Z', '#FFF3E2') +
      bothSides(fill('M21 -8 L50 14 L36 26 L44 38 L0 66 Q20 30 21 -8Z', shaded(color, 0.2))),
  ),
});

const cape: Tailor = (frame, color, isMale) => {
  const { shoulder, shoulderY, detail } = frame;
  const [hem, hemY] = [shoulder + 66 * detail, legY(frame, 0.56)];
  const half = shoulder / detail;
  const capelet = `M19 -7 C${half} 2 ${half + 12} 22 ${half + 20} 72 Q${half / 2} 88 0 30 Q16 14 19 -7Z`;
  return {
    behind: fill(
      `M${-shoulder} ${shoulderY + 20} H${shoulder} L${hem} ${hemY} Q0 ${hemY + 40} ${-hem} ${hemY}Z`,
      shaded(color, 0.35),
    ),
    legwear: isMale ? trousers : boots,
    body:
      (isMale ? '' : pleatedSkirt(frame, color)) +
      top(frame, '#FFF3E2', frame.waistY) +
      belt(frame, LEATHER, 16),
    sleeve: { color: '#FFF3E2', cut: 'long', cuff: GOLD },
    collar: atCollar(
      frame,
      bothSides(line(capelet, GOLD, 5) + fill(capelet, color)) +
        fill(oval(0, 30, 11), GOLD) +
        fill(oval(0, 30, 6), colors.mint),
    ),
  };
};

function buttons({ waistY, detail }: Frame, x: number): string {
  const button = (y: number) => oval(x * detail, waistY + y * detail, 4.5 * detail);
  return fill(button(-26) + button(24), GOLD);
}

const outfits: Readonly<Record<Outfit, readonly [Tailor, color: string]>> = {
  sailor: [sailor, colors.violet],
  shirt: [shirt, '#453C85'],
  dress: [dress, '#FF8F9A'],
  hoodie: [hoodie, colors.mint],
  kimono: [kimono, '#E85A6E'],
  coat: [coat, '#D9A066'],
  cape: [cape, '#4B3AA8'],
};

export function clothesOf({ outfit, outfitColor, gender }: Look, frame: Frame): Clothes {
  const [tailor, color] = outfits[outfit];
  return tailor(frame, outfitColor ?? color, gender === 'male');
}
