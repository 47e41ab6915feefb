/*
 * Draws simple signs for five services, all in a box of 48 by 48. Four are wrapped as complete SVG
 * documents, while the fifth goes into a separate list of pictures with its own pixel density. The
 * two lists have different fields, so a new sign has to join the one that suits its file type.
 */
import { images, type Picture } from '../kit/picture';
import { circle, path, svgDocument } from '../kit/svg';

/** Plain signs for the services that people sign in with and share to; none is a maker's own mark. */
const apple = [
  path(
    'M24 15 C18 9 6 12 6 25 C6 35 13 44 19 44 C21 44 22 43 24 43 C26 43 27 44 29 44 C35 44 42 35 42 25 C42 12 30 9 24 15Z',
    'fill="#121212"',
  ),
  path('M25 12 C24 6 28 3 34 3 C34 9 31 12 25 12Z', 'fill="#121212"'),
].join('');

/**
 * Leaves out the stroke colour, which the four arcs below add for themselves.
 */
const letter = 'fill="none" stroke-width="8.4" stroke-linecap="round"';
/**
 * An arc begins where the one before it ended, at [24, 40], [10.6, 32.6] and [10.6, 15.4], so
 * moving one end means moving its neighbour too.
 */
const google = [
  path('M25 24 H40 C40 34 33 40 24 40', `${letter} stroke="#4F8DF0" stroke-linejoin="round"`),
  path('M24 40 C18.5 40 13.6 37 10.6 32.6', `${letter} stroke="#3DBFA8"`),
  path('M10.6 32.6 C7.4 27 7.4 21 10.6 15.4', `${letter} stroke="#FFC145"`),
  path('M10.6 15.4 C16.4 7 28 5.6 35 11.6', `${letter} stroke="#FF7A6B"`),
].join('');

const discord = [
  circle(24, 24, 24, 'fill="#5B67E8"'),
  path(
    'M17 13 H31 Q38 13 38 20 V26 Q38 33 31 33 H27 L19 38.5 V33 H17 Q10 33 10 26 V20 Q10 13 17 13Z',
    'fill="#fff"',
  ),
  circle(19, 21.6, 2.7, 'fill="#5B67E8"'),
  circle(29, 21.6, 2.7, 'fill="#5B67E8"'),
  path(
    'M20 27 Q24 30 28 27',
    'fill="none" stroke="#5B67E8" stroke-width="2.2" stroke-linecap="round"',
  ),
].join('');

/**
 * Radius 23.2 plus half the outline of 1.6 makes 24, so the ring just touches the edge of the box
 * and is not cut.
 */
const x = [
  circle(24, 24, 23.2, 'fill="#121212" stroke="#595959" stroke-width="1.6"'),
  path('M15 15 L33 33 M33 15 L15 33', 'stroke="#fff" stroke-width="4.4" stroke-linecap="round"'),
].join('');

const line = [
  circle(24, 24, 24, 'fill="#1DB954"'),
  path(
    'M24 12 C32.6 12 38 16.8 38 23 C38 30 30 34.6 23.4 38 C23.8 36 23.8 35 22.6 34 C15 33.4 10 29 10 23 C10 16.8 15.4 12 24 12Z',
    'fill="#fff"',
  ),
  path('M17.5 23 H30.5', 'stroke="#1DB954" stroke-width="3.4" stroke-linecap="round"'),
].join('');

export const serviceGlyphs = [
  { file: `${images}/icons/apple_icon.svg`, svg: svgDocument(48, 48, apple) },
  { file: `${images}/icons/google_icon2.svg`, svg: svgDocument(48, 48, google) },
  { file: `${images}/icons/discord_app_icon.svg`, svg: svgDocument(48, 48, discord) },
  { file: `${images}/icons/x_app_icon.svg`, svg: svgDocument(48, 48, x) },
];

export const services: readonly Picture[] = [
  {
    file: `${images}/icons/line_app_icon.png`,
    width: 48,
    height: 48,
    content: line,
    pixelsPerPoint: 4,
  },
];
