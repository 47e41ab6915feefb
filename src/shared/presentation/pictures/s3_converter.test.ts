/*
 * Uploads files through s3Converter with a signed-in test client, then looks at the recorded
 * requests and at what is stored under the returned address. The photo cases build real pictures
 * with known coordinates and compare the bytes before and after the upload.
 */
import sharp from 'sharp';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { checkUrlExist } from '@/shared/data/check_url_exist';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { s3Converter } from './s3_converter';

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

// The files have the same bytes and no type of their own, so the expected type can only come from
// the ending, in capitals or not.
test.each([
  ['cat.PNG', false, 'image/png'],
  ['cat.webp', true, 'image/webp'],
  ['cat.heic', false, 'image/jpeg'],
])(
  'the picture %s is kept under the address that comes back',
  async (name, isBeforeSignup, type) => {
    const file = new File(['picture'], name);
    const address = await s3Converter(client.context, client.ref, file, { isBeforeSignup });
    // The size is that of "picture", 7 bytes. Before signup no token goes along, although the
    // client is signed in.
    expect(client.requests('/s3convert/')).toMatchObject([
      {
        authorization: isBeforeSignup ? undefined : 'access token of member@example.com',
        files: { image: { name, type, size: 7 } },
      },
    ]);
    expect(await checkUrlExist(address)).toBe(true);
    // Shows that an address where nothing is stored is told apart, which gives the check above its
    // meaning.
    expect(await checkUrlExist(`${address}.webp`)).toBe(false);
  },
);

test.each(['jpeg', 'png', 'webp'] as const)(
  'a %s photo is kept as it is, but not the place where it was taken',
  async (format) => {
    // Carries the place in XMP in both forms, as an attribute and as an element, next to an
    // orientation that has to survive.
    const photo = sharp({ create: { width: 16, height: 8, channels: 3, background: '#20c040' } })
      .withMetadata({ orientation: 6 })
      .withXmp(
        '<x:xmpmeta exif:GPSLatitude="35,39.5N"><exif:GPSLongitude>139,44E</exif:GPSLongitude>',
      );
    const upload = async (picture: Buffer<ArrayBuffer>) => {
      const file = new File([picture], `photo.${format}`);
      const address = await s3Converter(client.context, client.ref, file);
      return Buffer.from(await (await fetch(address)).arrayBuffer());
    };
    // Works on a clone, as the original still needs its coordinates below. Without a place to
    // remove, the file must come back byte for byte.
    const plain = await photo.clone().withXmp('<x:xmpmeta>').toFormat(format).toBuffer();
    expect((await upload(plain)).equals(plain)).toBe(true);

    const place = { GPSLatitudeRef: 'N', GPSLatitude: '35/1 39/1 123456789/4000000' };
    const taken = await photo.withExifMerge({ IFD3: place }).toFormat(format).toBuffer();
    // The numerator is kept in EXIF as a 32-bit number, so its four bytes can be searched for.
    // Finding them before the upload proves that their absence afterwards means something.
    const seconds = Buffer.from(Uint32Array.of(123456789).buffer);
    expect(taken.includes(seconds)).toBe(true);
    const kept = await upload(taken);
    for (const secret of [seconds, '35,39', '139,44']) expect(kept.includes(secret)).toBe(false);
    // The place is overwritten where it stands and not cut out, so the length stays the same.
    expect(kept).toHaveLength(taken.length);
    expect(await sharp(kept).metadata()).toMatchObject({ orientation: 6, exif: expect.anything() });
    // Compares the decoded pixels: the picture was not compressed again.
    expect(await sharp(kept).raw().toBuffer()).toEqual(await sharp(taken).raw().toBuffer());
  },
);

// The failure comes before any request is made.
test('an empty file is not sent', async () => {
  const empty = new File([], 'cat.png');
  await expect(s3Converter(client.context, client.ref, empty)).rejects.toThrow(
    'ファイルの読み込みに失敗しました',
  );
  expect(client.requests('/s3convert/')).toEqual([]);
  expect(await checkUrlExist('')).toBe(false);
});
