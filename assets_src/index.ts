import type { Picture } from './kit/picture';
import { svgDocument } from './kit/svg';
import { appIcons, brand } from './pictures/brand';
import { bubbles } from './pictures/bubbles';
import { chat } from './pictures/chat';
import { contest } from './pictures/contest';
import { darkMode } from './pictures/dark_mode';
import { examples } from './pictures/examples';
import { items } from './pictures/items';
import { onboarding } from './pictures/onboarding';
import { party } from './pictures/party';
import { serviceGlyphs, services } from './pictures/services';

export { animations } from './pictures/moving';

const appIcon = (name: string, pixels: number, content: string): Picture => ({
  file: `icons/${name}.png`,
  width: 100,
  height: 100,
  content,
  pixelsPerPoint: pixels / 100,
});

export const pictures: readonly Picture[] = [
  ...brand,
  ...items,
  ...party,
  ...contest,
  ...examples,
  ...services,
  ...onboarding,
  ...chat,
  ...darkMode,
  appIcon('icon_192', 192, appIcons.tile),
  appIcon('icon_512', 512, appIcons.tile),
  appIcon('icon_maskable_512', 512, appIcons.fullBleed),
  appIcon('apple_touch_icon', 180, appIcons.fullBleed),
];

/** Pictures that ship as vectors. */
export const drawings: readonly { readonly file: string; readonly svg: string }[] = [
  ...bubbles,
  ...serviceGlyphs,
  { file: 'icons/favicon.svg', svg: svgDocument(100, 100, appIcons.tile) },
];
