import type { Picture } from '../kit/picture';
import { androidIcon, appIcons } from './brand';

const ios = '../apps/ios/App/App/Assets.xcassets';
const android = '../apps/android/app/src/main/res';

const icon = (file: string, pixels: number, content: string): Picture => ({
  file: `${file}.png`,
  width: 100,
  height: 100,
  content,
  pixelsPerPoint: pixels / 100,
});
const opaqueIcon: typeof icon = (...drawing) => ({ ...icon(...drawing), opaque: true });

/** The icons of the installed client and of the store apps. */
export const installedIcons: readonly Picture[] = [
  icon('icons/icon_192', 192, appIcons.tile),
  icon('icons/icon_512', 512, appIcons.tile),
  icon('icons/icon_maskable_512', 512, appIcons.fullBleed),
  icon('icons/apple_touch_icon', 180, appIcons.fullBleed),
  opaqueIcon(`${ios}/AppIcon.appiconset/AppIcon-512@2x`, 1024, appIcons.fullBleed),
  icon(`${ios}/Splash.imageset/splash@3x`, 288, appIcons.tile),
  opaqueIcon(`${android}/mipmap-xxxhdpi/ic_launcher_background`, 432, androidIcon.background),
  icon(`${android}/mipmap-xxxhdpi/ic_launcher_foreground`, 432, androidIcon.foreground),
  icon(`${android}/drawable-xxhdpi/splash`, 864, androidIcon.splash),
  icon(`${android}/drawable-xxxhdpi/ic_notification`, 96, androidIcon.notification),
];
