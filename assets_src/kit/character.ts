import { colors, mix } from './colors';
import { circle, clipped, linear, path, radial, rect } from './svg';

/**
 * The people in the pictures: one face, many looks. The origin is the middle of the face, the head
 * is about 200 wide, and the body reaches down to y = 260.
 */
export interface CharacterLook {
  readonly hair: keyof typeof hairColors;
  readonly cut: 'long' | 'bob' | 'twintails' | 'short' | 'wavy' | 'bun';
  readonly eyes: keyof typeof eyeColors;
  readonly skin?: keyof typeof skins;
  readonly outfit: 'hoodie' | 'sailor' | 'shirt' | 'cape' | 'dress';
  readonly outfitColor?: string;
  readonly mood?: 'smile' | 'laugh' | 'joy' | 'wink' | 'surprise' | 'calm';
  readonly extra?: 'star' | 'flower' | 'beret' | 'witch' | 'headphones' | 'ribbon' | 'glasses';
}

const hairColors = {
  violet: ['#B678F0', '#7A35C4', '#5A1F9E'],
  peach: ['#FFC59B', '#F58E6C', '#D96A54'],
  night: ['#5A5390', '#332C63', '#231D49'],
  honey: ['#FFE09A', '#F5B44E', '#D98E2B'],
  rose: ['#FFB3CF', '#F0729F', '#CF4F80'],
  silver: ['#F1EEFA', '#C9C0E4', '#A598CB'],
  cocoa: ['#A8735A', '#6E4236', '#512D26'],
  teal: ['#8FE3DA', '#36A8A6', '#1F8087'],
} as const;

const eyeColors = {
  violet: ['#3A0F6E', '#9B4DE0', '#E3B8FF'],
  amber: ['#6B2A06', '#E88B2E', '#FFE08A'],
  blue: ['#123A7A', '#3D8BEA', '#B0E3FF'],
  green: ['#0C4F45', '#2FB391', '#B9F7DA'],
  rose: ['#7A1240', '#E8588C', '#FFC4D8'],
} as const;

const skins = {
  light: ['#FFEFE4', '#FFDCC8', '#F5B79C'],
  warm: ['#FCDDC2', '#F2BE98', '#D99670'],
  deep: ['#C98F6B', '#A86C4A', '#85503A'],
} as const;

type Tones = readonly [string, string, string];

const face =
  'M-77 -14 C-79 26 -64 52 -36 70 Q0 92 36 70 C64 52 79 26 77 -14 C76 -92 -76 -92 -77 -14Z';

const bangs = {
  soft: 'M-91 18 C-104 -66 -58 -118 2 -118 C62 -118 104 -66 91 18 C89 32 79 32 78 18 C77 -8 72 -24 63 -38 C61 -20 53 -8 40 -2 C45 -17 45 -30 40 -44 C30 -22 12 -8 -10 -6 C-1 -18 3 -30 2 -44 C-12 -22 -32 -8 -53 -5 C-47 -14 -45 -26 -47 -38 C-62 -24 -72 -6 -76 18 C-78 32 -89 32 -91 18Z',
  straight:
    'M-91 26 C-104 -66 -58 -118 0 -118 C58 -118 104 -66 91 26 C89 36 79 36 78 26 L74 -20 C66 -15 56 -13 47 -14 L44 -25 L38 -13 C26 -10 14 -10 4 -12 L0 -25 L-6 -12 C-18 -10 -30 -11 -40 -13 L-43 -25 L-49 -14 C-58 -14 -67 -16 -74 -20 L-78 26 C-79 36 -89 36 -91 26Z',
  swept:
    'M-90 6 C-106 -72 -52 -124 8 -118 C66 -114 104 -64 90 8 C88 20 80 20 78 8 C76 -12 70 -28 60 -42 C58 -34 54 -28 48 -22 C46 -34 42 -44 34 -54 C22 -26 -10 -4 -46 -4 C-38 -10 -34 -18 -33 -26 C-50 -14 -66 -6 -76 10 C-80 20 -88 18 -90 6Z',
} as const;

function bangsOf(cut: CharacterLook['cut']): string {
  if (cut === 'long' || cut === 'bob') return bangs.straight;
  return cut === 'short' ? bangs.swept : bangs.soft;
}

function hairBehind(cut: CharacterLook['cut'], [light, base, dark]: Tones): string {
  const fill = `fill="${linear([base, dark])}"`;
  const crown =
    'M-94 20 C-108 -72 -58 -122 0 -122 C58 -122 108 -72 94 20 C92 60 70 84 0 84 C-70 84 -92 60 -94 20Z';
  switch (cut) {
    case 'long':
      return path(
        'M-96 10 C-110 -72 -58 -122 0 -122 C58 -122 110 -72 96 10 C98 70 106 130 112 190 C116 216 84 224 60 208 L-60 208 C-84 224 -116 216 -112 190 C-106 130 -98 70 -96 10Z',
        fill,
      );
    case 'bob':
      return path(
        'M-96 10 C-110 -72 -58 -122 0 -122 C58 -122 110 -72 96 10 C100 44 108 70 104 92 C92 114 60 112 44 100 L-44 100 C-60 112 -92 114 -104 92 C-108 70 -100 44 -96 10Z',
        fill,
      );
    case 'twintails': {
      const tail =
        'M84 -58 C138 -84 170 -34 164 34 C160 92 166 130 142 168 C132 128 112 108 108 62 C104 20 92 -10 84 -58Z';
      const shine = 'M130 -44 C150 -20 150 20 146 70';
      const side = `${path(tail, fill)}${path(shine, `fill="none" stroke="${light}" stroke-opacity=".55" stroke-width="9" stroke-linecap="round"`)}`;
      return `${side}<g transform="scale(-1 1)">${side}</g>${path(crown, fill)}`;
    }
    case 'wavy':
      return path(
        'M-96 6 C-112 -72 -58 -124 0 -124 C58 -124 112 -72 96 6 C116 34 96 60 116 88 C132 118 102 136 112 160 C104 186 70 180 58 162 L-58 162 C-70 180 -104 186 -112 160 C-102 136 -132 118 -116 88 C-96 60 -116 34 -96 6Z',
        fill,
      );
    case 'bun': {
      const bun = `${circle(62, -112, 36, fill)}${path('M44 -128 Q60 -142 80 -130', `fill="none" stroke="${light}" stroke-opacity=".6" stroke-width="8" stroke-linecap="round"`)}`;
      return `${bun}<g transform="scale(-1 1)">${bun}</g>${path(crown, fill)}`;
    }
    case 'short':
      return path(
        'M-92 16 C-110 -74 -56 -126 4 -122 C62 -122 110 -72 92 16 C94 42 84 58 72 66 C60 82 40 86 30 96 L-30 96 C-40 86 -60 82 -72 66 C-84 58 -94 42 -92 16Z',
        fill,
      );
  }
}

function eye(side: 1 | -1, tones: Tones, mood: NonNullable<CharacterLook['mood']>): string {
  const lash = '#3A2148';
  const closed = mood === 'joy' || (mood === 'wink' && side === 1);
  if (closed) {
    return path(
      'M-18 24 Q0 0 18 24',
      `fill="none" stroke="${lash}" stroke-width="6.5" stroke-linecap="round"`,
    );
  }
  const [dark, base, light] = tones;
  const height = mood === 'calm' ? 20 : mood === 'surprise' ? 25 : 24;
  const lid = 'M-18 4 C-13 -12 15 -14 21 8 C24 10 28 9 31 5 C30 15 25 19 20 18 C14 -3 -6 -5 -18 4Z';
  return [
    `<ellipse cx="0" cy="18" rx="19" ry="${height}" fill="#FFFDFF"/>`,
    `<ellipse cx="0" cy="18" rx="17" ry="${height}" fill="${linear([`${dark} 10%`, `${base} 62%`, `${light} 100%`])}"/>`,
    `<ellipse cx="0" cy="17" rx="7.5" ry="${height / 2.1}" fill="${dark}" fill-opacity=".7"/>`,
    circle(-6, 8, 6.8, 'fill="#fff"'),
    circle(7, 30, 3.4, 'fill="#fff" fill-opacity=".9"'),
    `<g transform="translate(0 ${24 - height}) scale(${side} 1)">${path(lid, `fill="${lash}"`)}</g>`,
  ].join('');
}

function mouth(mood: NonNullable<CharacterLook['mood']>): string {
  const line = 'fill="none" stroke="#9C4A4F" stroke-width="4" stroke-linecap="round"';
  switch (mood) {
    case 'laugh':
    case 'joy':
    case 'wink':
      return clipped(
        path('M-15 49 Q0 54 15 49 Q14 70 0 70 Q-14 70 -15 49Z', ''),
        `${rect(-20, 44, 40, 30, 0, 'fill="#A63B4E"')}<ellipse cx="0" cy="70" rx="11" ry="8" fill="#FF9A9A"/>`,
      );
    case 'surprise':
      return '<ellipse cx="0" cy="58" rx="6.5" ry="8" fill="#A63B4E"/>';
    case 'calm':
      return path('M-7 56 Q0 59 7 56', line);
    case 'smile':
      return path('M-11 54 Q0 63 11 54', line);
  }
}

function features(look: CharacterLook, [, , shade]: Tones): string {
  const mood = look.mood ?? 'smile';
  const tones = eyeColors[look.eyes];
  return [
    '<ellipse cx="-50" cy="44" rx="14" ry="8" fill="#FF8A8A" fill-opacity=".42"/>',
    '<ellipse cx="50" cy="44" rx="14" ry="8" fill="#FF8A8A" fill-opacity=".42"/>',
    `<g transform="translate(-38 0)">${eye(-1, tones, mood)}</g>`,
    `<g transform="translate(38 0)">${eye(1, tones, mood)}</g>`,
    path(
      'M-2 40 Q1 43 4 40',
      `fill="none" stroke="${shade}" stroke-width="3.5" stroke-linecap="round"`,
    ),
    mouth(mood),
  ].join('');
}

/** Brows lie over the hair, as they are drawn in comics. */
function brows({ hair, mood }: CharacterLook): string {
  const y = mood === 'surprise' ? -33 : -27;
  const line = `fill="none" stroke="${hairColors[hair][2]}" stroke-width="4.5" stroke-linecap="round"`;
  return `${path(`M-56 ${y + 9} Q-45 ${y - 2} -29 ${y}`, line)}${path(`M56 ${y + 9} Q45 ${y - 2} 29 ${y}`, line)}`;
}

const shoulders = 'M-118 300 C-120 176 -92 142 -40 128 L40 128 C92 142 120 176 118 300Z';

function body(look: CharacterLook, [skinLight, skin, skinShade]: Tones): string {
  const main = look.outfitColor ?? '#8109B7';
  const shade = 'fill="#2A1538" fill-opacity=".16"';
  const neck = `${path('M-24 60 L24 60 L26 132 Q0 156 -26 132Z', `fill="${skin}"`)}${path('M-24 74 Q0 104 24 74 L24 92 Q0 116 -24 94Z', `fill="${skinShade}" fill-opacity=".7"`)}`;
  const cloth = `fill="${linear([mix(main, colors.white, 0.08), mix(main, colors.violetDeep, 0.16)])}"`;
  switch (look.outfit) {
    case 'hoodie':
      return [
        path(shoulders, cloth),
        path(
          'M-70 134 C-66 108 66 108 70 134 C72 166 40 182 0 184 C-40 182 -72 166 -70 134Z',
          cloth,
        ),
        path(
          'M-70 134 C-66 108 66 108 70 134 C72 166 40 182 0 184 C-40 182 -72 166 -70 134Z',
          shade,
        ),
        neck,
        path(
          'M-58 138 C-40 176 40 176 58 138 C64 160 40 178 0 180 C-40 178 -64 160 -58 138Z',
          cloth,
        ),
        path('M-20 176 V222 M20 176 V214', 'stroke="#fff" stroke-width="7" stroke-linecap="round"'),
      ].join('');
    case 'sailor':
      return [
        path(shoulders, `fill="${linear(['#FFFFFF', '#E9E0F5'])}"`),
        neck,
        path('M-58 130 L-26 124 L0 190 L26 124 L58 130 L74 176 L0 214 L-74 176Z', cloth),
        path('M-26 124 L0 186 L26 124 L18 150 L0 176 L-18 150Z', `fill="${skinLight}"`),
        path('M-66 170 L0 203 L66 170', 'fill="none" stroke="#fff" stroke-width="4"'),
        path('M0 200 L-34 184 Q-42 208 -30 226Z M0 200 L34 184 Q42 208 30 226Z', 'fill="#FF7A6B"'),
        path('M-6 200 L-18 252 L0 240 L18 252 L6 200Z', 'fill="#F0604F"'),
        circle(0, 202, 10, 'fill="#FF9585"'),
      ].join('');
    case 'shirt':
      return [
        path(shoulders, cloth),
        path('M-44 128 L0 206 L44 128 L40 300 L-40 300Z', 'fill="#FFFFFF"'),
        neck,
        path(
          'M-42 124 L-24 118 L0 158 L-24 184Z M42 124 L24 118 L0 158 L24 184Z',
          'fill="#F3EBFA"',
        ),
        path('M-7 160 L7 160 L12 240 L0 256 L-12 240Z', 'fill="#FF8A3D"'),
        path(
          'M-44 128 L-66 170 L-38 200 L-40 300 M44 128 L66 170 L38 200 L40 300',
          'fill="none" stroke="#2A1538" stroke-opacity=".2" stroke-width="5" stroke-linejoin="round"',
        ),
      ].join('');
    case 'cape':
      return [
        path(shoulders, cloth),
        neck,
        path(
          'M-64 132 Q0 176 64 132 Q74 156 60 172 Q0 206 -60 172 Q-74 156 -64 132Z',
          'fill="#FF8A3D"',
        ),
        path(
          'M-64 132 Q0 176 64 132 Q68 142 67 150 Q0 192 -67 150 Q-68 142 -64 132Z',
          'fill="#FFB066"',
        ),
        circle(0, 186, 13, 'fill="#FFD873"'),
        circle(0, 186, 6, 'fill="#FF8A3D"'),
      ].join('');
    case 'dress':
      return [
        path(shoulders, `fill="${skinLight}"`),
        neck,
        path(
          'M-96 176 Q-60 150 -40 146 Q0 214 40 146 Q60 150 96 176 C112 200 118 240 118 300 L-118 300 C-118 240 -112 200 -96 176Z',
          cloth,
        ),
        path(
          'M-96 176 Q-60 150 -40 146 Q0 214 40 146 Q60 150 96 176',
          'fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-dasharray="1 13"',
        ),
      ].join('');
  }
}

function extra(look: CharacterLook): string {
  const star = 'M0 -18 L5.3 -6 L18 -5 L8.4 4 L11.4 17 L0 10 L-11.4 17 L-8.4 4 L-18 -5 L-5.3 -6Z';
  switch (look.extra) {
    case undefined:
      return '';
    case 'star':
      return `<g transform="translate(66 -62) rotate(14)">${path(star, `fill="${linear(['#FFE27A', '#FFB22E'])}" stroke="#fff" stroke-width="3.5" stroke-linejoin="round"`)}</g>`;
    case 'flower':
      return `<g transform="translate(66 -62)">${[0, 72, 144, 216, 288].map((turn) => `<ellipse cx="0" cy="-13" rx="10" ry="13" fill="#FFF3F7" transform="rotate(${turn})"/>`).join('')}${circle(0, 0, 8, 'fill="#FFB22E"')}</g>`;
    case 'ribbon':
      return `<g transform="translate(0 -112)">${path('M0 0 C-18 -34 -58 -34 -54 0 C-58 30 -18 26 0 0Z M0 0 C18 -34 58 -34 54 0 C58 30 18 26 0 0Z', `fill="${linear(['#FF9585', '#F0604F'])}"`)}${circle(0, 0, 11, 'fill="#FFB5A8"')}</g>`;
    case 'glasses':
      return '<g fill="#fff" fill-opacity=".22" stroke="#5A2A1E" stroke-width="5"><circle cx="-37" cy="18" r="27"/><circle cx="37" cy="18" r="27"/><path d="M-10 14 Q0 8 10 14" fill="none"/></g>';
    case 'beret':
      return `${path('M-92 -62 C-116 -128 -46 -158 20 -148 C88 -142 116 -98 88 -62 C40 -92 -44 -92 -92 -62Z', `fill="${linear(['#FF9C7A', '#F0604F'])}"`)}${path('M-92 -62 C-44 -92 40 -92 88 -62 L84 -52 C40 -78 -44 -78 -88 -52Z', 'fill="#C9443A"')}${path('M14 -148 q2 -16 14 -16', 'fill="none" stroke="#C9443A" stroke-width="9" stroke-linecap="round"')}`;
    case 'witch':
      return `${path('M-66 -84 C-40 -150 -20 -200 34 -214 C62 -218 70 -196 52 -186 C48 -150 58 -116 70 -84Z', `fill="${linear(['#7A35C4', '#3A1470'])}"`)}<ellipse cx="0" cy="-80" rx="132" ry="24" fill="#4A1A8C" transform="rotate(-4 0 -80)"/>${path('M-68 -88 Q0 -66 71 -96 L64 -120 Q0 -92 -58 -110Z', 'fill="#FF8A3D"')}${rect(-14, -106, 28, 24, 5, 'fill="none" stroke="#FFD873" stroke-width="6"')}`;
    case 'headphones':
      return `${path('M-98 6 C-110 -90 -60 -136 0 -136 C60 -136 110 -90 98 6', 'fill="none" stroke="#FFFFFF" stroke-width="14" stroke-linecap="round"')}${rect(-116, -18, 30, 60, 15, `fill="${linear(['#FF9C7A', '#F0604F'])}"`)}${rect(86, -18, 30, 60, 15, `fill="${linear(['#FF9C7A', '#F0604F'])}"`)}`;
  }
}

export function character(look: CharacterLook): string {
  const skin = skins[look.skin ?? 'light'];
  const hair = hairColors[look.hair];
  const [light, base] = hair;
  const front = bangsOf(look.cut);
  const shine = path(
    'M-70 -44 Q-50 -78 -8 -84 Q-40 -66 -62 -36Z M8 -85 Q34 -82 50 -68 Q32 -72 9 -76Z',
    `fill="${light}" fill-opacity=".75"`,
  );
  return [
    hairBehind(look.cut, hair),
    `<g transform="translate(0 -34)">${body(look, skin)}</g>`,
    circle(-78, 18, 15, `fill="${skin[1]}"`),
    circle(78, 18, 15, `fill="${skin[1]}"`),
    path(face, `fill="${radial([skin[0], `${skin[0]} 60%`, skin[1]], 0.5, 0.45, 0.62)}"`),
    clipped(
      path(face, ''),
      `<g transform="translate(0 11)">${path(front, `fill="${skin[2]}" fill-opacity=".55"`)}</g>`,
    ),
    features(look, skin),
    path(front, `fill="${linear([`${base} 0%`, `${base} 45%`, `${light} 130%`])}"`),
    shine,
    brows(look),
    extra(look),
  ].join('');
}
