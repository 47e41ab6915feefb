/*
 * Orders pictures from photos and style pictures, and checks what reaches the service: the files'
 * sizes and formats, the fields of the order and the price. Photos are made with sharp or copied
 * from a sample, then picked through the browser's file chooser. Several helpers change the
 * browser itself, by holding an upload, holding the reading of a file or imitating an older
 * decoder. They have to be in place before the pick that is to meet them. `create` then sends the
 * order and returns the body that the service recorded.
 */
import { copyFile, mkdtemp, rm, utimes } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, onTestFinished, test } from 'vitest';
import { useClients } from './support/client';
import type { LocalService } from './support/local_service';
import { button, expectAccessible, tab } from './support/screen';

const openClient = useClients();
const email = 'member@example.com';

const settingsTab = (page: Page, name: string) => page.getByRole('tab', { name }).tap();

/** A picture of one colour. Phones store an upright photo with orientation 6. */
async function photo(width: number, height: number, orientation = 1) {
  // `withMetadata` only writes the tag and leaves the pixels as they are: 4032x3024 with
  // orientation 6 is to be seen as 3024x4032.
  const buffer = await sharp({ create: { width, height, channels: 3, background: '#20c040' } })
    .withMetadata({ orientation })
    .jpeg()
    .toBuffer();
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer };
}

/**
 * The in-memory form of a file that `setFiles` accepts in place of a path.
 */
type Picked = Awaited<ReturnType<typeof photo>>;

async function pickFromAlbum(page: Page, files: string | Picked | Picked[]) {
  // Starts to wait before the tap, as the chooser may open at once.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Album').first().tap();
  await (await chooser).setFiles(files);
}

async function pickBase(page: Page, file: string | Picked) {
  await button(page, 'Please upload Based Image').tap();
  await pickFromAlbum(page, file);
}

/** The oldest browsers throw on `from-image`, the newer name of what they do by default. */
function refuseNewerOrientation(): void {
  // This function runs inside the page, so it can use nothing from this module. The original is
  // kept, since the replacement hands the other calls on to it.
  const decode = createImageBitmap as (...values: unknown[]) => Promise<ImageBitmap>;
  globalThis.createImageBitmap = async (...values: unknown[]) => {
    // Turning the arguments into JSON reveals the options, wherever they stand. As the function is
    // async, the page sees a rejected promise.
    if (JSON.stringify(values).includes('from-image')) throw new TypeError('Type error');
    return decode(...values);
  };
}

/** Blocks the next upload until the returned function is called. */
async function holdUpload(page: Page): Promise<() => void> {
  // A promise runs its executor at once, so `letGo` is already the real release by the time it is
  // returned.
  let letGo = () => {};
  const held = new Promise<void>((done) => {
    letGo = done;
  });
  // Only one upload is held. Playwright asks the newest handler first, so this one goes before an
  // earlier handler for the same address, which takes over again afterwards.
  await page.route('**/s3convert/', (request) => held.then(() => request.continue()), { times: 1 });
  return letGo;
}

async function fetched(address: string) {
  return sharp(await (await fetch(address)).arrayBuffer());
}

/** Reading a picked photo may take long, for instance if the phone has it only in the cloud. */
async function holdReading(page: Page) {
  // Functions can't leave the page, so the test keeps a handle to the `hold` object and calls its
  // `end` through that.
  const reading = await page.evaluateHandle(() => {
    const { arrayBuffer } = Blob.prototype;
    const hold = { end: () => {} };
    const held = new Promise<void>((done) => {
      hold.end = done;
    });
    // Affects each Blob and File of the page. It must be a plain `function`, because `this` is the
    // file being read.
    Blob.prototype.arrayBuffer = function () {
      return held.then(() => arrayBuffer.call(this));
    };
    return hold;
  });
  return () => reading.evaluate((hold) => hold.end());
}

/** Orders a picture, returns to the settings, and resolves with the request's body. */
async function create(page: Page, service: LocalService, path = '/i2i/') {
  // Needs `page.clock.install()` beforehand, and a recorded request whose path matches. The last
  // one is taken, so repeated orders each get their own body.
  await button(page, /^Create with/).tap();
  await button(page, 'View later').tap();
  // Skips the button's cool-down.
  await page.clock.fastForward(7000);
  return (await service.requests(path)).at(-1)!.body as Record<string, string>;
}

test("a phone's photo goes through all three types, in the sizes that each model takes", async () => {
  const { page, service } = await openClient({
    signedInAs: email,
    // Without tickets, the orders have to be paid from `exp`, which makes each price visible in
    // the balance.
    prepare: (service) => service.control('balance', { email, ticket: 0, exp: 100, super: 0 }),
  });
  await service.control('settings', { pictureSeconds: 600 });
  await page.clock.install();
  await page.evaluate(refuseNewerOrientation);
  await page.getByText('From Image').tap();
  await pickBase(page, await photo(4032, 3024, 6));
  // Compares the size that the order asks for with the size of the file it points to, as these may
  // differ by model.
  const createAndMeasure = async () => {
    const { model, s3, width, height } = await create(page, service);
    const file = await (await fetched(s3!)).metadata();
    return `model ${model} asked for ${width}x${height} of ${file.width}x${file.height}`;
  };
  // The upright photo is 3 to 4. The sides here are multiples of 8 that come close to it: 880x1176
  // is 110 and 147 times 8.
  expect(await createAndMeasure()).toBe('model 3 asked for 1000x1336 of 880x1176');
  await expectAccessible(page);

  await settingsTab(page, 'Type');
  await button(page, /^Color Change/).tap();
  await expectAccessible(page);
  expect(await createAndMeasure()).toBe('model 2 asked for 664x888 of 664x888');
  await button(page, /^Form Lock/).tap();
  await settingsTab(page, "AI's Style");
  await button(page, /^Contour/).tap();
  expect(await createAndMeasure()).toBe('model 5 asked for 1000x1336 of 1000x1336');
  await settingsTab(page, 'Based Image');
  await button(page, 'Swap').tap();
  await page.locator('img[src*="/preprocessed/depth/"]').waitFor();
  // The three orders cost 10, 6 and 8, so 76 is left. Swapping the picture and loading its depth
  // version must cost nothing.
  expect(await service.control('balance', { email })).toMatchObject({ exp: 100 - 10 - 6 - 8 });

  await button(page, /^Back$/).tap();
  await tab(page, 'History').tap();
  const cards = page.getByRole('article').filter({ hasText: 'From Image' });
  await cards.first().getByRole('button', { name: 'Use these settings' }).tap();
  await settingsTab(page, 'Type');
  // The first card is the newest order, made with Form Lock, so its type has to come back along
  // with the settings.
  await page.getByRole('button', { name: /^Form Lock/, pressed: true }).waitFor();
});

test('whatever fails on the way is told, and costs neither the prompt nor the price', async () => {
  const { page, service } = await openClient({ signedInAs: email });
  const balance = await service.control('balance', { email });
  await page.clock.install();
  await page.getByText('From Image').tap();
  await settingsTab(page, 'Prompt');
  await page.getByRole('textbox').first().fill('castle');
  const small = await photo(501, 303);
  // Expects exactly one error message, then lets it run out. Otherwise it would still be there
  // when the next failure is counted.
  const expectToast = async (text = 'An error has occurred') => {
    await page.getByText(text).waitFor();
    expect(await page.getByText(/An error has occurred|Failed to load/).count()).toBe(1);
    await page.clock.fastForward(7000);
  };

  // Keeps the name and type of a JPEG but holds plain text, so it can be picked and fails later,
  // when it is decoded.
  await pickBase(page, { ...small, buffer: Buffer.from('no picture') });
  await expectToast();

  // One pick sends more than one upload. The first passes and the second is cut off, after which
  // no third may follow.
  let uploads = 0;
  await page.route('**/s3convert/', (request) =>
    ++uploads === 2 ? request.abort() : request.continue(),
  );
  await pickBase(page, small);
  await expectToast();
  expect(uploads).toBe(2);

  // The last choice wins, and aborts the upload of the one before.
  const letGo = await holdUpload(page);
  // Listens before the second pick, which is what should make the held upload fail.
  const replaced = page.waitForEvent('requestfailed');
  await pickBase(page, await photo(400, 400));
  await pickBase(page, small);
  expect((await replaced).url()).toContain('/s3convert/');
  // Released only after the replacement, so the older photo gets its chance to come back wrongly.
  letGo();
  await button(page, /^Create with/).waitFor();
  // Cuts off one request, so that the Reload below succeeds.
  await page.route('**/preprocessing/', (request) => request.abort(), { times: 1 });
  await settingsTab(page, 'Type');
  await button(page, /^Color Change/).tap();
  await expectToast();
  await button(page, 'Reload').tap();

  await service.control('fail', { path: '/preprocessed/*', status: 500 });
  await button(page, /^Create with/).tap();
  await expectToast('Failed to load');
  expect(await service.control('balance', { email })).toEqual(balance);

  // The same settings now go through, with the prompt intact. The sides of 501x303 are rounded
  // down to multiples of 8: 62 times 8 is 496, and 37 times 8 is 296.
  expect(await create(page, service)).toMatchObject({
    raw_character: 'castle',
    s3: expect.stringContaining('/preprocessed/canny/'),
    width: '496',
    height: '296',
  });
});

test('a small HEIC photo becomes an upright JPEG of the same colours, though its file can be read only once', async () => {
  const { page, service } = await openClient({ signedInAs: email });
  // The test changes the file's timestamps, so it works on a copy in a folder of its own, which is
  // removed at the end.
  const folder = await mkdtemp(join(tmpdir(), 'velmora-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const file = join(folder, 'photo.heic');
  await copyFile(`${import.meta.dirname}/support/photo.heic`, file);
  // The browser refuses to read a file that has changed since it was picked.
  await page.route('**/s3convert/', async (request) => {
    // Touching the file during the upload makes any later read of it fail, so the order must
    // manage with what was read before.
    await utimes(file, 0, 0);
    await request.continue();
  });
  await page.clock.install();
  await page.getByText('From Image').tap();
  await pickBase(page, file);
  const { s3 } = await create(page, service);
  const jpeg = await fetched(s3!);
  expect(await jpeg.metadata()).toMatchObject({ format: 'jpeg', width: 600, height: 800 });
  // The photo's green is stronger than any of sRGB, so nothing of its red is left.
  const corner = jpeg.extract({ left: 580, top: 780, width: 1, height: 1 });
  // The raw pixel starts with its red value. It is taken close to the lower right corner of the
  // 600x800 picture.
  expect((await corner.raw().toBuffer())[0]).toBeLessThan(10);
});

test('three style pictures at most lend their colours to a picture from words', async () => {
  const { page, service } = await openClient({ signedInAs: email });
  await service.control('settings', { pictureSeconds: 0 });
  await page.getByText('From Text').tap();
  await settingsTab(page, 'Prompt');
  await page.getByRole('textbox').first().fill('red sunset, sea');
  await settingsTab(page, 'Style Transfer');
  const green = await photo(64, 64);
  // Both holds come before the pick, so that reading and uploading can be observed one after the
  // other.
  const letRead = await holdReading(page);
  const letGo = await holdUpload(page);
  await pickFromAlbum(page, [green, green, green, green]);
  // Otherwise the order would be sent without them.
  const isHeld = () => button(page, /^Create with/).isDisabled();
  await expect.poll(isHeld).toBe(true);
  // Set up before the reading is released, or the request could slip by unnoticed.
  const upload = page.waitForRequest('**/s3convert/');
  await letRead();
  await upload;
  // The button has to stay disabled through the upload too, not just while the files are read.
  expect(await isHeld()).toBe(true);
  letGo();
  // Removes the second of the three pictures, so two addresses remain, joined by the single comma
  // that the pattern below allows.
  await button(page, 'Delete').nth(1).tap();
  // The slider counts in percent, and the order carries the same value as a factor: 110 becomes
  // '1.1'.
  await page.getByRole('slider', { name: 'Style Transfer Intensity' }).fill('110');
  await expectAccessible(page);
  await button(page, /^Create with/).tap();
  const result = page.locator('img[src*="/picture/press/"]').first();
  await page.getByRole('heading', { name: 'Perfect!!' }).waitFor();

  // Four pictures were picked and three uploaded, so the fourth was dropped before it was sent.
  expect(await service.requests('/s3convert/')).toHaveLength(3);
  const [order] = await service.requests('/picture/create/');
  expect(order!.body).toMatchObject({
    style_source_image_urls: expect.stringMatching(/^http[^,]+,http[^,]+$/),
    style_extraction_scale: '1.1',
  });
  const { channels } = await (await fetched((await result.getAttribute('src'))!)).stats();
  // Channel 0 is red and 1 is green. The prompt asks for a red sunset, so a greener result must
  // owe its colour to the style pictures, which are 32 in red and 192 in green.
  expect(channels[1]!.mean).toBeGreaterThan(channels[0]!.mean);
});
