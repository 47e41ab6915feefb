import type { Picture } from './kit/picture';
import { svgDocument } from './kit/svg';
import { installedIcons } from './pictures/app_icons';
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
  ...installedIcons,
];

/** Pictures that ship as vectors. */
export const drawings: readonly { readonly file: string; readonly svg: string }[] = [
  ...bubbles,
  ...serviceGlyphs,
  { file: 'icons/favicon.svg', svg: svgDocument(100, 100, appIcons.tile) },
];
