import { crc32 } from 'node:zlib';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { blankPosition } from './blank_position';

const latitude = '00000023 00000001 00000027 00000001 0000001e 00000001';
const zeros = (bytes: number) => '00'.repeat(bytes);

/** A photo with its orientation and its latitude, and the most significant byte first. */
function photo({
  pointer = '00000026',
  directory = '0001 0002 0005 00000003 00000038',
  value = latitude,
}) {
  const main = `0002 0112 0003 00000001 00060000 8825 0004 00000001 ${pointer} 00000000`;
  const exif = `457869660000 4d4d002a00000008 ${main} ${directory} 00000000 ${value}`;
  const length = exif.replaceAll(' ', '').length / 2 + 2;
  const file = `ffd8 ffe0 0002 ffe1 00${length.toString(16)} ${exif} ffda ${latitude}`;
  return file.replaceAll(' ', '');
}

test.each([
  ['in order', {}, { directory: zeros(14), value: zeros(24) }],
  ['cut short', { value: '00000023' }, { directory: zeros(14), value: zeros(4) }],
  [
    'without an end',
    { directory: '0001 0002 0005 ffffffff 00000038' },
    { directory: zeros(14), value: zeros(24) },
  ],
  [
    'that lies on the orientation',
    { directory: '0001 0002 0005 00000003 00000008' },
    { directory: zeros(14) },
  ],
  ['whose list is the orientation', { pointer: '00000008' }, { pointer: '00000008' }],
  ['that is nowhere', { pointer: 'fffffff0' }, { pointer: 'fffffff0' }],
])('a position %s is blanked, and nothing else', (_, before, after) => {
  const { buffer } = Uint8Array.from(Buffer.from(photo(before), 'hex'));
  blankPosition(buffer);
  expect(Buffer.from(buffer).toString('hex')).toBe(photo(after));
});

test("a PNG's orientation keeps the checksum without which browsers ignore it", async () => {
  const picture = sharp({ create: { width: 2, height: 1, channels: 3, background: 'red' } });
  const place = { IFD3: { GPSLatitude: '35/1 39/1 30/1' } };
  const photo = picture.withMetadata({ orientation: 6 }).withExifMerge(place).png();
  const file = Uint8Array.from(await photo.toBuffer());
  blankPosition(file.buffer);
  const png = Buffer.from(file);
  const start = png.indexOf('eXIf');
  const end = start + 4 + png.readUInt32BE(start - 4);
  expect(png.readUInt32BE(end)).toBe(crc32(png.subarray(start, end)));
});
