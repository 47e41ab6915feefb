import { domToBlob } from 'modern-screenshot';
import { dataUrlOf } from './data_url';
import { expectReadableCanvas } from './encode_canvas';

/** Pixels of the picture per CSS pixel, whatever the screen's density. */
const scale = 3;

/** Renders an element as a PNG. Fails if one of its pictures can't be loaded. */
export async function captureElement(element: HTMLElement): Promise<Blob> {
  await expectReadableCanvas();
  // Loaded here, because the library would silently leave out a picture that fails.
  const [pictures, type] = await Promise.all([picturesIn(element), typeInUse(element)]);
  const fetchFn = async (url: string) => pictures.get(url) ?? false;
  const { backgroundColor } = getComputedStyle(element);
  // In Firefox, the library leaves out the zero margins of headings and paragraphs.
  const cssText = `${type}\n* { margin: 0 }`;
  return domToBlob(element, { scale, backgroundColor, fetchFn, font: { cssText } });
}

async function picturesIn(element: HTMLElement): Promise<ReadonlyMap<string, string>> {
  const loading = [...element.querySelectorAll('img')].map(async (image) => {
    // A clipped picture would otherwise wait forever to be scrolled into view.
    image.loading = 'eager';
    await image.decode();
    // The copy that the page shows may be cached without the headers that allow reading it.
    return [image.currentSrc, await embedded(image.currentSrc, 'reload')] as const;
  });
  return new Map(await Promise.all(loading));
}

/** The font comes in hundreds of slices. Only those with the element's characters are embedded. */
async function typeInUse(element: HTMLElement): Promise<string> {
  const { fontFamily } = getComputedStyle(element);
  const needed = await document.fonts.load(`1em ${fontFamily}`, element.textContent);
  const isInUse = ({ style }: CSSFontFaceRule) =>
    style.getPropertyValue('src').includes('url(') &&
    fontFamily.includes(style.getPropertyValue('font-family')) &&
    needed.some(({ unicodeRange }) => unicodeRange === style.getPropertyValue('unicode-range'));
  const faces = [...document.styleSheets]
    .flatMap((sheet) => [...sheet.cssRules])
    .filter((rule) => rule instanceof CSSFontFaceRule)
    .filter(isInUse)
    .map(async ({ cssText }) => {
      const [, source = ''] = /url\("?(.+?)"?\)/.exec(cssText) ?? [];
      return cssText.replace(/src:[^;]+/, `src: url("${await embedded(source)}")`);
    });
  return (await Promise.all(faces)).join('\n');
}

async function embedded(url: string, cache?: RequestCache): Promise<string> {
  const answer = await fetch(url, { cache });
  if (!answer.ok) throw new Error(`${url} was answered with ${answer.status}`);
  return dataUrlOf(await answer.blob());
}
