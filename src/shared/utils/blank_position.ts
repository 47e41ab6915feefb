type Bytes = Uint8Array<ArrayBuffer>;
type Format = 'jpeg' | 'png' | 'webp' | 'other';

const gpsTag = 0x8825;
/** The bytes that one value of each type takes. */
const typeSizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];

/**
 * Blanks the place where a photo was taken, as anybody with the picture's address could read it.
 * The rest of the file stays as it is, and so does its length.
 */
export function blankPosition(file: ArrayBuffer): void {
  const format = formatOf(file);
  for (const [start, length] of partsOf(file, format)) {
    const part = new Uint8Array(file).subarray(start, start + length);
    const isChanged = blankExif(part) || blankXmp(part);
    if (isChanged && format === 'png') renewChecksum(part);
  }
}

function formatOf(file: ArrayBuffer): Format {
  const beginning = textAtStart(new Uint8Array(file), 12);
  if (beginning.startsWith('\xff\xd8')) return 'jpeg';
  if (beginning.startsWith('PNG', 1)) return 'png';
  return beginning.endsWith('WEBP') ? 'webp' : 'other';
}

/** The parts that may be EXIF or XMP data. */
function* partsOf(
  file: ArrayBuffer,
  format: Format,
): Generator<readonly [start: number, length: number]> {
  const view = new DataView(file);
  // Each part begins with its name and its length.
  const end = file.byteLength - 8;
  if (format === 'jpeg') {
    // A phone's photo may contain further pictures, which have data of their own.
    const bytes = new Uint8Array(file);
    for (let at = 0; at >= 0 && at < end; at = bytes.indexOf(0xff, at + 1)) {
      if (bytes[at + 1] === 0xe1) yield [at + 4, view.getUint16(at + 2) - 2];
    }
  } else if (format === 'png') {
    for (let at = 8; at < end; at += 12 + view.getUint32(at)) yield [at + 8, view.getUint32(at)];
  } else if (format === 'webp') {
    for (let at = 12; at < end; ) {
      const length = view.getUint32(at + 4, true);
      yield [at + 8, length];
      at += 8 + length + (length % 2);
    }
  } else {
    // A raw photo is as a whole built like EXIF data.
    yield [0, file.byteLength];
  }
}

function blankExif(part: Bytes): boolean {
  const beginning = /^(?:Exif\0\0)?(?:II\*\0|MM\0\*)/.exec(textAtStart(part, 10))?.[0];
  if (beginning === undefined) return false;
  const exif = part.subarray(beginning.length - 4);
  const view = new DataView(exif.buffer, exif.byteOffset, exif.length);
  const isLittleEndian = beginning.endsWith('II*\0');
  // Damaged data may end early, or point anywhere.
  const short = (at: number) => (at + 2 <= exif.length ? view.getUint16(at, isLittleEndian) : 0);
  const long = (at: number) => (at + 4 <= exif.length ? view.getUint32(at, isLittleEndian) : 0);
  const directoryAt = (start: number) => {
    const count = short(start);
    const entries = Array.from({ length: count }, (_, index) => start + 2 + 12 * index);
    return { start, end: start + 2 + 12 * count, entries };
  };

  const main = directoryAt(long(4));
  const pointer = main.entries.find((entry) => short(entry) === gpsTag);
  if (pointer === undefined) return false;
  const blank = (start: number, end: number) => {
    // The main directory has the photo's orientation.
    if (start >= main.end || (start >= 8 && end <= main.start)) exif.fill(0, start, end);
  };
  const gps = directoryAt(long(pointer + 8));
  for (const entry of gps.entries) {
    const length = long(entry + 4) * (typeSizes[short(entry + 2)] ?? 0);
    const start = long(entry + 8);
    // A shorter value is in the entry itself.
    if (length > 4) blank(start, start + length);
  }
  blank(gps.start, gps.end);
  return true;
}

/** Photoshop, Lightroom and drones also write the position as a text. */
function blankXmp(part: Bytes): boolean {
  if (!/^(?:http:|XML:com|<\?xp|<x:)/.test(textAtStart(part, 10))) return false;
  const text = textAtStart(part, part.length);
  const positions = [...text.matchAll(/(GPS\w*tude\s*(?:=\s*["']|>))([^"'<]+)/gi)];
  for (const { index, 1: name, 2: value } of positions) {
    const start = index + name!.length;
    part.fill(0x20, start, start + value!.length);
  }
  return positions.length > 0;
}

/** One character for each byte. */
function textAtStart(bytes: Bytes, length: number): string {
  return new TextDecoder('latin1').decode(bytes.subarray(0, length));
}

/** A CRC-32 follows each part of a PNG. Browsers ignore the photo's orientation if it is wrong. */
function renewChecksum({ buffer, byteOffset, length }: Bytes): void {
  const end = byteOffset + length;
  if (end + 4 > buffer.byteLength) return;
  let sum = ~0;
  for (const byte of new Uint8Array(buffer, byteOffset - 4, length + 4)) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  new DataView(buffer).setUint32(end, ~sum);
}
