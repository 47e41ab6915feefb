/**
 * Renders the pictures of assets_src/ into public/.
 *
 *     npx tsx scripts/render_assets.ts [part of a file name ...]
 */
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { animations, drawings, pictures } from '../assets_src/index';
import { drawPng, openCanvas } from '../assets_src/kit/browser';
import { animatedGif } from '../assets_src/kit/gif';
import type { Picture } from '../assets_src/kit/picture';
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

function encoded(drawn: Sharp, { file, opaque }: Picture): Sharp {
  if (file.endsWith('.jpg')) {
    return drawn.flatten({ background: '#fff' }).jpeg({ quality: 82, mozjpeg: true });
  }
  if (opaque) return drawn.flatten().png({ compressionLevel: 9 });
  return drawn.png({ palette: true, quality: 88, effort: 10, dither: 0.2 });
}

for (const { file, svg } of drawings.filter(isWanted)) await save(file, svg);

const { browser, page } = await openCanvas();
try {
  for (const picture of pictures.filter(isWanted)) {
    const { file, width, height, content } = picture;
    const pixels = Math.round(width * (picture.pixelsPerPoint ?? pixelsPerPoint));
    const drawn = sharp(await drawPng(page, svgDocument(width, height, content), pixels));
    await save(file, await encoded(drawn, picture).toBuffer());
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
