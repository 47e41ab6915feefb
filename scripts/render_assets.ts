/**
 * Renders the pictures of assets_src/ into public/.
 *
 *     npx tsx scripts/render_assets.ts [part of a file name ...]
 */
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';
import { animations, drawings, pictures } from '../assets_src/index';
import { drawPng, openCanvas } from '../assets_src/kit/browser';
import { animatedGif } from '../assets_src/kit/gif';
import { svgDocument } from '../assets_src/kit/svg';

const pixelsPerPoint = 3;
const wanted = process.argv.slice(2);
const isWanted = ({ file }: { readonly file: string }) =>
  wanted.length === 0 || wanted.some((part) => file.includes(part));

async function save(file: string, content: Buffer | string) {
  const target = path.resolve(import.meta.dirname, '../public', file);
  await mkdir(path.dirname(target), { recursive: true });
  await writeFile(target, content);
  console.log(`${(content.length / 1024).toFixed(1).padStart(7)} KB  ${file}`);
}

for (const { file, svg } of drawings.filter(isWanted)) await save(file, svg);

const { browser, page } = await openCanvas();
try {
  for (const picture of pictures.filter(isWanted)) {
    const { file, width, height, content } = picture;
    const pixels = Math.round(width * (picture.pixelsPerPoint ?? pixelsPerPoint));
    const drawn = sharp(await drawPng(page, svgDocument(width, height, content), pixels));
    const small = file.endsWith('.jpg')
      ? drawn.flatten({ background: '#fff' }).jpeg({ quality: 82, mozjpeg: true })
      : drawn.png({ palette: true, quality: 88, effort: 10, dither: 0.2 });
    await save(file, await small.toBuffer());
  }

  for (const { file, width, height, frames, frameMs, draw } of animations.filter(isWanted)) {
    const drawn: Buffer[] = [];
    for (let i = 0; i < frames; i++) {
      const svg = svgDocument(width, height, draw(i / frames));
      drawn.push(await drawPng(page, svg, width * pixelsPerPoint));
    }
    await save(file, await animatedGif(drawn, frameMs));
  }
} finally {
  await browser.close();
}
