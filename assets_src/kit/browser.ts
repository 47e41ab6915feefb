import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { findChromium } from '../../scripts/chromium.mjs';

const origin = 'http://pictures.local/';
const fonts = path.resolve(import.meta.dirname, '../../node_modules/@fontsource/line-seed-jp');

/** Chromium draws the pictures, for its type and its filters. The typeface comes from its package. */
export async function openCanvas(): Promise<{ browser: Browser; page: Page }> {
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const page = await browser.newPage();
  await page.route(`${origin}**`, async (route) => {
    const name = new URL(route.request().url()).pathname.slice(1);
    if (name === '') {
      const styles = [400, 700, 800].map(
        (weight) => `<link rel="stylesheet" href="${weight}.css">`,
      );
      const body = `<!doctype html>${styles.join('')}<style>body{margin:0;background:none}svg{display:block}</style><body>`;
      return route.fulfill({ contentType: 'text/html', body });
    }
    const contentType = name.endsWith('.css') ? 'text/css' : 'font/woff2';
    return route.fulfill({ contentType, body: await readFile(path.join(fonts, name)) });
  });
  await page.goto(origin);
  return { browser, page };
}

/** The drawing as a PNG of `width` pixels, whatever its own size. */
export async function drawPng(page: Page, svg: string, width: number): Promise<Buffer> {
  const height = await page.evaluate(
    async ({ svg, width }) => {
      document.body.innerHTML = svg;
      const drawing = document.body.firstElementChild as SVGSVGElement;
      const { width: w, height: h } = drawing.viewBox.baseVal;
      const height = Math.round((width * h) / w);
      drawing.setAttribute('width', `${width}`);
      drawing.setAttribute('height', `${height}`);
      await document.fonts.ready;
      return height;
    },
    { svg, width },
  );
  await page.setViewportSize({ width, height });
  return page.screenshot({ omitBackground: true });
}
