import { cssFontFamily } from '../../domain/fonts';
import type { TextObject } from '../../domain/paint_object';
import { textRuns } from '../../domain/text_layout';

export function cssFontOf({ fontSize, fontFamily }: TextObject): string {
  return `bold ${fontSize}px ${cssFontFamily(fontFamily)}`;
}

/** These style sheets with font slices are long, so they are loaded only for texts. */
export async function loadTypefaces(): Promise<void> {
  await import('./typefaces.css').catch(keepDeviceFont);
}

/** A canvas doesn't wait for fonts: until this resolves, it paints the text in another one. */
export async function loadFont(object: TextObject): Promise<void> {
  await loadTypefaces();
  const characters = textRuns(object).map(({ text }) => text);
  await document.fonts.load(cssFontOf(object), characters.join('')).catch(keepDeviceFont);
}

function keepDeviceFont(error: unknown): void {
  console.debug(`A font can't be loaded: ${error}`);
}
