/*
 * Tests the preview route over HTTP against a real service. Each test starts its own service,
 * takes the newest-listed picture of a seeded member, and closes the service afterwards. The
 * helper signs in before each upload, so a test can send as another user or for another picture
 * just by its arguments.
 */
import sharp from 'sharp';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningService, startService } from '../app';
import { generations } from '../world/generations';
import { users } from '../world/users';

let running: RunningService;
let pictureId: string;

beforeEach(async () => {
  // Port 0 lets the system pick a free one; the requests use the address that the service reports.
  running = await startService({ port: 0 });
  const { world } = running.service;
  const member = users(world).withEmail('member@example.com')!;
  pictureId = generations(world).history(member.id)[0]!.pictureId;
});
afterEach(() => running.close());

const plain = (background: string) =>
  sharp({ create: { width: 20, height: 20, channels: 3, background } });
const bytesAt = async (url: string) => Buffer.from(await (await fetch(url)).arrayBuffer());

async function sendEdit(image: Buffer, email = 'member@example.com', id = pictureId) {
  // URLSearchParams also sets the form content type, so only the authorization header has to be
  // passed.
  const post = (path: string, form: Record<string, string>, headers = {}) =>
    fetch(running.url + path, { method: 'POST', headers, body: new URLSearchParams(form) });
  const session = await post('/api/token/', { email, password: 'velmora-demo' });
  const { access } = (await session.json()) as { access: string };
  const form = { picture_id: id, i2i_path: '', image: image.toString('base64') };
  return post('/picture/preview/', form, { authorization: `JWT ${access}` });
}

test('a second edit replaces the first, and the picture as generated stays', async () => {
  const generated = `${running.url}/picture/${pictureId}.png`;
  const before = await bytesAt(generated);
  const first = await (await sendEdit(await plain('red').png().toBuffer())).json();
  const blue = await plain('blue').png().toBuffer();
  const second = (await (await sendEdit(blue)).json()) as { s3: string; press_s3: string };

  // Both answers have the same addresses, so the second edit took the place of the first.
  expect(second).toEqual(first);
  expect(await bytesAt(second.s3)).toEqual(blue);
  // The compressed copy needn't match byte for byte, so its dominant colour decides: blue must be
  // above 240 of 255.
  expect((await sharp(await bytesAt(second.press_s3)).stats()).dominant.b).toBeGreaterThan(240);
  expect((await bytesAt(generated)).equals(before)).toBe(true);
});

test("only a PNG of one's own picture is taken", async () => {
  const png = await plain('red').png().toBuffer();
  const answers = await Promise.all([
    sendEdit(png, 'new@example.com'),
    sendEdit(png, 'member@example.com', 'unknown'),
    sendEdit(await plain('red').jpeg().toBuffer()),
    sendEdit(Buffer.alloc(0)),
  ]);
  // In the order sent: another user's picture, an unknown id, a JPEG and an empty image. The first
  // two look alike to the client.
  expect(answers.map(({ status }) => status)).toEqual([404, 404, 400, 400]);
});
