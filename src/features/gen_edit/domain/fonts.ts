/** The editor's fonts in display order: the name shown, and the typeface that is shipped. */
export const fonts = {
  SawarabiGothic: { name: 'Sawarabi Gothic', typeface: 'Sawarabi Gothic' },
  ZenMaruGothic: { name: 'Zen Maru Gothic', typeface: 'Zen Maru Gothic' },
  ZenAntique: { name: 'Zen Antique', typeface: 'Zen Antique' },
  ShinComic: { name: 'Shin Comic', typeface: 'Shippori Antique' },
  Tegaki: { name: 'Tegaki', typeface: 'Yomogi' },
  ComicNeue: { name: 'Comic Neue', typeface: 'Comic Neue' },
  Chikarayowaku: { name: 'Chikarayowaku', typeface: 'Zen Kurenaido' },
  DotGothic: { name: 'Dot Gothic', typeface: 'DotGothic16' },
  HachiMaruPop: { name: 'Hachi Maru Pop', typeface: 'Hachi Maru Pop' },
  NotoSans: { name: 'Noto Sans', typeface: 'Noto Sans' },
  NotoSansJp: { name: 'Noto Sans Jp', typeface: 'Noto Sans JP' },
  NotoSerif: { name: 'Noto Serif', typeface: 'Noto Serif' },
  NotoSerifJp: { name: 'Noto Serif Jp', typeface: 'Noto Serif JP' },
  Inter: { name: 'Inter', typeface: 'Inter' },
  Lora: { name: 'Lora', typeface: 'Lora' },
  Optima: { name: 'Optima', typeface: 'Tenor Sans' },
  Roboto: { name: 'Roboto', typeface: 'Roboto' },
  CedarvilleCursive: { name: 'Cedarville Cursive', typeface: 'Cedarville Cursive' },
} as const;

/**
 * The key, not the shown name or the typeface, is what a `TextObject` stores. Renaming a key
 * therefore affects the texts that use it.
 */
export type FontFamily = keyof typeof fonts;

/**
 * String keys such as these keep their order of insertion, so this list has the display order. The
 * cast is needed because `Object.keys` returns plain strings.
 */
export const fontFamilies = Object.keys(fonts) as readonly FontFamily[];

export const defaultFontFamily: FontFamily = 'NotoSansJp';

/** Missing glyphs come from the default font, and then from the device. */
export function cssFontFamily(family: FontFamily): string {
  // The quotes keep names with spaces or digits valid, while `sans-serif` must stay unquoted to be
  // the generic family. `Optima` gives `"Tenor Sans", "Noto Sans JP", sans-serif`.
  return `"${fonts[family].typeface}", "${fonts[defaultFontFamily].typeface}", sans-serif`;
}
