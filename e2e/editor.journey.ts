/*
 * Edits generated pictures by touch, mouse and keyboard and compares what the editor shows, what
 * it uploads and what the device downloads. `save` and `download` return files, `shownPicture` a
 * screenshot, and `difference` turns two of them into a share of changed pixels, which the tests
 * hold against limits. Around that, the tests make loading, saving and canvas access fail and
 * check that the work survives. They also cover Back, a turned phone, little free space and high
 * contrast. An address that contains `edited` marks a picture whose edit is in effect.
 */
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { useClients } from './support/client';
import { editor, openEditor, openResult, slide, straight, tool } from './support/editor';
import type { LocalService } from './support/local_service';
import { button, expectAccessible, openFragment, route, tab } from './support/screen';

const openClient = useClients();

const result = (page: Page) => route(page, 'PreviewPictureRoute');
const field = (page: Page) => page.getByRole('textbox', { name: 'Text' });
const layers = (page: Page) => editor(page).locator('button:has(canvas)');
const firstThumbnail = (page: Page) =>
  route(page, 'GenerateHistoryRoute').locator('img[src*="/picture/"]').first().getAttribute('src');

/**
 * Gives the body of the latest request to a path, or `undefined` if there was none. The fields are
 * strings, which is why a flag is compared with `'true'`.
 */
async function lastForm(service: LocalService, path: string) {
  return (await service.requests(path)).at(-1)?.body as Record<string, string> | undefined;
}

/**
 * Only for a save that is expected to succeed, because it waits for the editor to close. The
 * result is what the client uploaded and not what the service made of it. Tests of a failing save
 * tap the tool themselves.
 */
async function save(page: Page, service: LocalService): Promise<Buffer> {
  await tool(page, 'Save').tap();
  await editor(page).waitFor({ state: 'detached' });
  return Buffer.from((await lastForm(service, '/picture/preview/'))!.image!, 'base64');
}

async function download(page: Page): Promise<Buffer> {
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Download' }).tap(),
  ]);
  return Buffer.concat(await (await file.createReadStream()).toArray());
}

/**
 * Playwright's touchscreen can only tap, so the drag is sent as single touch events through the
 * DevTools protocol. One finger holds the first layer, moves to the right in small steps and lets
 * go after the text has come to the front.
 */
async function dragFirstLayerToFront(page: Page): Promise<void> {
  const { x, y } = (await layers(page).first().boundingBox())!;
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', way: number) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + way, y: y + 48 }] });
  await touch('touchStart', 48);
  // The finger has to rest until the layer is lifted; moving earlier wouldn't yet carry it.
  await page.locator('[data-lifted=true]').first().waitFor();
  // Eleven moves, from 58 to 158, take the finger 110 pixels away from where it was put down.
  for (let way = 58; way < 160; way += 10) await touch('touchMove', way);
  // The order already changes under the finger. Letting go before that would drop the layer in its
  // old place.
  await expect.poll(() => layers(page).first().getAttribute('aria-label')).toMatch(/^Text/);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // The placeholder stays until the drop has ended, and the next tap should meet the list at rest.
  await page.locator('[data-dnd-placeholder]').waitFor({ state: 'detached' });
}

/** The part of the screen that a picture of 832 × 1216 fills at the initial zoom. */
async function shownPicture(page: Page): Promise<Buffer> {
  const canvas = (await editor(page).getByRole('img', { name: 'Illustration' }).boundingBox())!;
  // The picture fills the width and is centred in the height: a canvas 390 wide shows it 570 high.
  // After zooming or moving, the same cut no longer holds the whole picture.
  const height = (canvas.width * 1216) / 832;
  return page.screenshot({
    clip: { ...canvas, y: canvas.y + (canvas.height - height) / 2, height },
  });
}

/** The share of pixels in which two pictures clearly differ. */
async function difference(...pictures: readonly [Buffer, Buffer]): Promise<number> {
  const [a, b] = await Promise.all(
    pictures.map((it) => sharp(it).resize(130, 190, { fit: 'fill' }).greyscale().raw().toBuffer()),
  );
  return a!.filter((shade, place) => Math.abs(shade - b![place]!) > 48).length / a!.length;
}

/** As browsers and extensions do that protect their users from being recognised. */
function disturbCanvas(mostDifference: number): void {
  // The original methods are kept before they are replaced; the new ones would otherwise call
  // themselves without end.
  const { getImageData } = OffscreenCanvasRenderingContext2D.prototype;
  const { convertToBlob } = OffscreenCanvas.prototype;
  OffscreenCanvasRenderingContext2D.prototype.getImageData = function (...area) {
    const pixels = getImageData.apply(this, area);
    pixels.data.forEach((value, index) => {
      // Pixels are clamped to 0 to 255, so noise can only brighten them. With 4 a value rises by 4
      // at most, while with 1000 about three quarters of the black ones end at 255.
      pixels.data[index] = value + Math.random() * mostDifference;
    });
    return pixels;
  };
  OffscreenCanvas.prototype.convertToBlob = function (options) {
    // The noise goes into a copy, so the canvas that the editor draws on stays as it was.
    // `getImageData` is the replaced method here and is what adds the noise.
    const copy = new OffscreenCanvas(this.width, this.height);
    const pixels = this.getContext('2d')!.getImageData(0, 0, this.width, this.height);
    copy.getContext('2d')!.putImageData(pixels, 0, 0);
    return convertToBlob.call(copy, options);
  };
}

test('a picture gets a stroke, a bubble and a vertical text, and is published as edited', async () => {
  const { page, context, service } = await openClient({ signedInAs: 'member@example.com' });
  await openResult(page);
  const nextPage = page.waitForResponse(/post_settings_screen-.*\.js/);
  await openEditor(page);
  await nextPage;
  const untouched = await shownPicture(page);

  await tool(page, 'Pen').tap();
  await tool(page, '#ffffff').tap();
  await slide(page, straight([40, 560], [340, 600]));
  await tool(page, 'Speech bubble').tap();
  await slide(page, straight([195, 470], [130, 330]));
  await expectAccessible(page);
  await tool(page, 'Text').tap();
  await page.keyboard.insertText('「やあ」\n花火ー');
  await tool(page, 'Write vertically').tap();
  const font = /hachi-maru-pop-\d+/;
  // The first request for the font is made to fail. The client has to fetch it again once the
  // connection is back, without another tap on the font.
  await page.route(font, (request) => request.abort());
  const missed = page.waitForEvent('requestfailed', (request) => font.test(request.url()));
  await tool(page, 'Hachi Maru Pop').tap();
  await missed;
  await page.unroute(font);
  await context.setOffline(true);
  await Promise.all([page.waitForResponse(font), context.setOffline(false)]);
  await slide(page, straight([90, 260], [150, 260]));
  await tool(page, 'Layer').tap();
  await expectAccessible(page);
  await dragFirstLayerToFront(page);
  await expect.poll(() => layers(page).first().getAttribute('aria-label')).toMatch(/^Text/);
  await tool(page, 'Undo').tap();
  await expect.poll(() => layers(page).first().getAttribute('aria-label')).toBe('Speech bubble');
  await tool(page, 'Layer').tap();
  // The empty `then` keeps the set of fonts from being returned, as `evaluate` would try to pass
  // it out of the page. The frame awaited next gives the editor time to draw with the loaded font.
  await page.evaluate(() => document.fonts.ready.then(() => {}));
  await page.evaluate(() => new Promise(requestAnimationFrame));
  const shown = await shownPicture(page);
  expect(await difference(shown, untouched)).toBeGreaterThan(0.05);

  // Neither the zoom nor the selection's frame is exported.
  await slide(page, straight([160, 680], [60, 660]), straight([230, 680], [330, 660]));
  // Makes sure that the two fingers really zoomed; otherwise the comparison with the exported
  // picture would say nothing about it.
  expect(await difference(await shownPicture(page), shown)).toBeGreaterThan(0.1);
  await tool(page, 'Layer').tap();
  await page.getByRole('button', { name: /^Text 「やあ」/ }).tap();
  expect(await field(page).inputValue()).toBe('「やあ」\n花火ー');
  const exported = await save(page, service);
  expect(await sharp(exported).metadata()).toMatchObject({ width: 832, height: 1216 });
  // Compared with the view from before the zoom and before the text was selected.
  expect(await difference(exported, shown)).toBeLessThan(0.001);
  await result(page).locator('img[src*="/edited/"]').first().waitFor();

  await result(page).getByRole('button', { name: 'Next' }).tap();
  await route(page, 'PostSettingsRoute').getByRole('button', { name: 'Post', exact: true }).tap();
  await expect.poll(() => lastForm(service, '/picture/post/')).toBeDefined();
  const { is_edit, image } = (await lastForm(service, '/picture/post/'))!;
  // What is published must be the very image that was uploaded when the editor was saved.
  expect([is_edit, image === exported.toString('base64')]).toEqual(['true', true]);
});

test('no work is lost to a failure or to Back, and each edit is saved to the device', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await openResult(page);
  const generated = await download(page);
  await page.getByText('Illustration saved!').waitFor();

  await service.control('fail', { path: '/picture/*', method: 'GET', status: 503 });
  const failed = page.waitForResponse((answer) => answer.status() === 503);
  await page.getByRole('button', { name: 'Edit', exact: true }).tap();
  await failed;
  // As long as the picture is missing, there is nothing to draw on or to save. Reset, once
  // confirmed, loads it again.
  for (const name of ['Save', 'Pen']) expect(await tool(page, name).isDisabled()).toBe(true);
  await tool(page, 'Reset').tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await tool(page, 'Speech bubble').tap();
  // A phone's next Back would skip every entry that the client adds after a Back, and leave it.
  const depth = () => page.evaluate(() => history.state.depth);
  const deepest = await depth();
  for (let times = 0; times < 4; times++) await page.goBack();
  // Each Back must lower the depth by one. If the client answered one with a new entry, the
  // difference would be less than four.
  expect(await depth()).toBe(deepest - 4);
  // An answer with status 200 but without content must count as a failure too. The bubble has to
  // outlast it, as the next save shows.
  await service.control('fail', { path: '/picture/preview/', status: 200, body: {} });
  await tool(page, 'Save').tap();
  await page.getByText('An error has occurred').waitFor();
  const first = await save(page, service);
  expect(await difference(first, generated)).toBeGreaterThan(0.02);
  expect((await download(page)).equals(first)).toBe(true);

  await openEditor(page);
  await tool(page, 'Speech bubble').tap();
  await tool(page, 'Reset').tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  // Undo is disabled once the reset is complete, so the save that follows can't catch the bubble.
  await expect.poll(() => tool(page, 'Undo').isDisabled()).toBe(true);
  const second = await save(page, service);
  // Editing an edited picture starts from the edit, but Reset goes back to the picture as it was
  // generated: not one point differs.
  expect(await difference(second, generated)).toBe(0);
  expect((await download(page)).equals(second)).toBe(true);
  expect((await lastForm(service, '/picture/preview/'))!.i2i_path).toMatch(/edited.*\?timestamp=/);

  // A save that takes too long can be given up, and then doesn't replace the previous edit.
  await openEditor(page);
  await tool(page, 'Speech bubble').tap();
  await service.control('delay', { path: '/picture/preview/', milliseconds: 2000 });
  const before = (await service.requests('/picture/preview/')).length;
  // Installed before Save, so that the timers started by saving run on the fake clock and ten
  // seconds can pass at once.
  await page.clock.install();
  await tool(page, 'Save').tap();
  await button(editor(page), 'Close').waitFor({ state: 'detached' });
  await page.clock.fastForward(10_000);
  await tool(page, 'Close').first().tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  // Two more requests are awaited, the slow save that was given up and another one after it.
  // Checking the download earlier could miss a late change to the picture.
  await expect
    .poll(async () => (await service.requests('/picture/preview/')).length, { timeout: 10_000 })
    .toBe(before + 2);
  expect((await download(page)).equals(second)).toBe(true);

  // The edit is applied even while another picture of the history is shown.
  await result(page).locator('[aria-pressed=false]').first().tap();
  await result(page).getByRole('button', { name: 'Back' }).tap();
  await page.getByText('Edits will be reset').waitFor();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await expect.poll(() => firstThumbnail(page)).not.toContain('edited');
});

test("a browser that hides a canvas's pixels costs no drawing, and one that blurs them may save", async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await openResult(page);
  await openEditor(page);
  await page.evaluate(disturbCanvas, 4);
  // Slight noise must not keep the editor from saving, as it closes here without an error.
  await save(page, service);

  await openEditor(page);
  await tool(page, 'Speech bubble').tap();
  await page.evaluate(disturbCanvas, 1000);
  await tool(page, 'Save').tap();
  await page.getByText('An error has occurred').waitFor();
  expect(await tool(page, 'Undo').isEnabled()).toBe(true);
  // The one request comes from the save with little noise. The second attempt was stopped before
  // anything was uploaded, and Undo still has the bubble.
  expect(await service.requests('/picture/preview/')).toHaveLength(1);
});

test("a new picture's edit goes only by its user's own hand, and then in the history too", async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'History').tap();
  await page.getByRole('article').first().getByRole('button', { name: 'Use these settings' }).tap();
  await page.getByRole('button', { name: /^Create with a/ }).tap();
  await page.getByRole('status', { name: 'Creating' }).waitFor();
  // Moves the service's clock so that the picture is finished without a real wait.
  await service.control('time', { advanceSeconds: 60 });
  await openEditor(page);
  await tool(page, 'Speech bubble').tap();
  await save(page, service);

  const question = page.getByRole('dialog', { name: 'Edits will be reset' });
  await button(result(page), 'Create Again').tap();
  await button(question, 'Cancel').tap();
  // Another screen opens above the result and is left again. That the edit survived this, and the
  // cancelled question before it, shows in Close asking about it.
  await openFragment(page, '#push={"type":"reply-from-character"}');
  await button(route(page, 'ChatRoomListRoute'), 'Back').tap();
  await result(page).getByRole('button', { name: 'Close' }).first().tap();
  // The order matters: giving up the edit is asked first, leaving without posting second.
  for (const name of ['Edits will be reset', 'exit without posting']) {
    await page.getByRole('dialog', { name }).getByRole('button', { name: 'Yes' }).tap();
  }
  await result(page).waitFor({ state: 'detached' });
  expect(await firstThumbnail(page)).not.toContain('edited');
});

test('what is added lies on the picture, however the phone is held and the view was moved', async () => {
  const { page, service } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'History').tap();
  await page.getByRole('button', { name: /^castle/ }).tap();
  await openEditor(page);
  // Saved without a change, as the measure for what the text adds at the end.
  const untouched = await save(page, service);

  await openEditor(page);
  // Two fingers move apart, from 10 to 170 pixels, to enlarge the picture. The single finger after
  // that shifts the view by 200 to the left, so the middle of the picture is no longer the middle
  // of the view.
  await slide(page, straight([190, 480], [110, 480]), straight([200, 480], [280, 480]));
  await slide(page, straight([300, 480], [100, 480]));
  await tool(page, 'Text').tap();
  await page.keyboard.insertText('MM');
  await tool(page, 'Keyboard').tap();
  await page.setViewportSize({ width: 844, height: 390 });
  const canvas = editor(page).getByRole('img', { name: 'Illustration' });
  // The layout follows the turned screen with a delay, so the positions are read only once the
  // canvas fits the new height.
  await expect.poll(async () => (await canvas.boundingBox())!.height).toBeLessThan(390);
  const panels = (await editor(page).getByRole('region', { name: 'Text' }).boundingBox())!;
  // Comparing a width with a position works because the canvas begins at the left edge. It must
  // end where the panel starts.
  expect((await canvas.boundingBox())!.width).toBeLessThanOrEqual(panels.x);

  // A mouse can't scroll the colours by touch.
  const colors = editor(page).getByRole('group', { name: 'Color' });
  const { x, y } = (await colors.boundingBox())!;
  await page.mouse.move(x + 300, y + 18);
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 18, { steps: 5 });
  await page.mouse.up();
  // The mouse went from 300 to 20, and the row must have followed by exactly these 280 pixels.
  await expect.poll(() => colors.evaluate(({ scrollLeft }) => scrollLeft)).toBe(280);
  expect(await difference(await save(page, service), untouched)).toBeGreaterThan(0.001);
});

test('a text can be read while it is typed, however little the keyboard leaves free', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await openResult(page);
  await openEditor(page);
  await tool(page, 'Text').tap();
  await page.setViewportSize({ width: 390, height: 450 });
  const canvas = (await editor(page).getByRole('img', { name: 'Illustration' }).boundingBox())!;
  // Cuts out the top 90 pixels of the canvas, the part in which the typed text has to be visible.
  const free = () => page.screenshot({ clip: { ...canvas, height: 90 } });
  const empty = await free();
  // Filled squares change many pixels, so a text inside the strip clearly passes the limit of a
  // tenth.
  await page.keyboard.insertText('■■■■');
  await expect.poll(async () => difference(empty, await free())).toBeGreaterThan(0.1);
});

test('in high contrast, colours and the chosen tab can still be told apart', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await page.emulateMedia({ forcedColors: 'active' });
  // Counts the different background colours of the buttons as computed. In forced colours the
  // browser puts system colours in place of a page's own, unless an element opts out.
  const backgrounds = (buttons: Locator) =>
    buttons.evaluateAll(
      (all) => new Set(all.map((it) => getComputedStyle(it).backgroundColor)).size,
    );
  // Two colours among the tabs: one for the chosen tab, one shared by the rest.
  expect(await backgrounds(page.getByRole('navigation').getByRole('button'))).toBe(2);
  await openResult(page);
  await openEditor(page);
  await tool(page, 'Text').tap();
  const colors = editor(page).getByRole('group', { name: 'Color' }).getByRole('button');
  await colors.first().waitFor();
  expect(await backgrounds(colors)).toBeGreaterThan(10);
});
