import { person } from '../kit/cast';
import { images, type Picture } from '../kit/picture';
import { bat, pumpkin, sparkle } from '../kit/scenes';
import { at, circle, clipped, linear, path, radial, rect, text } from '../kit/svg';

const wrapper = 'M-21 -9 L-44 -25 Q-40 -12 -46 0 Q-40 12 -44 25 L-21 9Z';

function candy(wrap: string, ball: string, swirl: string): string {
  const side = path(wrapper, `fill="${wrap}"`);
  const turns = [0, 60, 120, 180, 240, 300]
    .map(
      (turn) =>
        `<path d="M0 0 C6 -10 4 -18 12 -24 L24 -14 C14 -12 10 -4 0 0Z" fill="${swirl}" transform="rotate(${turn})"/>`,
    )
    .join('');
  return at(
    { turn: -24 },
    `${side}${at({ flip: true }, side)}${circle(0, 0, 25, `fill="${ball}"`)}${clipped(circle(0, 0, 25, ''), turns)}${path('M-15 -12 Q-8 -20 2 -19', 'fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="4.5" stroke-linecap="round"')}`,
  );
}

const candyOutline = at(
  { turn: -24 },
  `${path(wrapper, 'fill="#fff"')}${at({ flip: true }, path(wrapper, 'fill="#fff"'))}<mask id="swirl"><circle r="25" fill="#fff"/><path d="M-8 -26 Q10 0 -8 26 M8 -26 Q26 0 8 26" stroke="#000" stroke-width="5" fill="none"/></mask><circle r="25" fill="#fff" mask="url(#swirl)"/>`,
);

const bannerTexts = {
  en: {
    title: 'Happy Halloween',
    line: 'Trick or Treat! Collect candy\nand aim for the top rank!',
    call: 'Enter the contest',
  },
  ja: {
    title: 'ハッピーハロウィン',
    line: 'トリック・オア・トリート！\nキャンディを集めて上位をめざそう',
    call: 'コンテストに参加',
  },
  ko: {
    title: '해피 핼러윈',
    line: '트릭 오어 트릿! 사탕을 모아\n상위 랭킹에 도전하세요!',
    call: '콘테스트 참가하기',
  },
} as const;

function banner(language: keyof typeof bannerTexts): string {
  const { title, line, call } = bannerTexts[language];
  const titleSize = { en: 21.5, ja: 22, ko: 28 }[language];
  return clipped(
    rect(0, 0, 360, 130, 14, ''),
    [
      rect(0, 0, 360, 130, 0, `fill="${linear(['#FF9A4D', '#E5660F 45%', '#7A1F9C'], -78)}"`),
      circle(
        284,
        52,
        96,
        `fill="${radial(['#FFE9A8 0% 0.9', '#FFD27A 50% 0.35', '#FFD27A 100% 0'])}"`,
      ),
      circle(292, 54, 47, 'fill="#FFE9B8"'),
      path('M196 130 Q280 96 360 112 V130Z', 'fill="#3A1470"'),
      bat(234, 62, 0.2, '#3A1470'),
      bat(340, 24, 0.3, '#3A1470'),
      bat(346, 66, 0.18, '#3A1470'),
      at({ x: 292, y: 80, scale: 0.37 }, person('luna')),
      pumpkin(236, 112, 0.42),
      pumpkin(342, 112, 0.48),
      sparkle(206, 66, 5, '#FFE9B8'),
      sparkle(164, 100, 4, '#FFE9B8'),
      sparkle(190, 14, 3.5, '#FFE9B8'),
      text(18, 38, title, { size: titleSize, weight: 800, fill: '#fff' }),
      text(18, 60, line, { size: 11, fill: '#FFF3DF', lineHeight: 1.5 }),
      rect(18, 89, 122, 26, 13, 'fill="#fff"'),
      text(79, 106.4, call, { size: 11.5, fill: '#B4480A', anchor: 'middle' }),
    ].join(''),
  );
}

const folder = `${images}/contest/halloween_2024`;

export const contest: readonly Picture[] = [
  ...(['en', 'ja', 'ko'] as const).map((language) => ({
    file: `${folder}/banner/${language}.png`,
    width: 360,
    height: 130,
    content: banner(language),
  })),
  {
    file: `${folder}/vote_item/1pt.png`,
    width: 48,
    height: 48,
    content: at({ x: 24, y: 24, scale: 0.5 }, candy('#A753CD', '#FFB45C', '#F0700F')),
    pixelsPerPoint: 4,
  },
  {
    file: `${folder}/vote_item/white.png`,
    width: 28,
    height: 28,
    content: at({ x: 14, y: 14, scale: 0.29 }, candyOutline),
    pixelsPerPoint: 4,
  },
];
