/*
 * Plays a storage that holds a full picture, a compressed one, both or neither, and checks which
 * of them is shown and saved. The saving, the dialog and the toasts are mocked, so the tests read
 * the outcome from their calls, while the choice of the address and the check of the bytes run for
 * real.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { savePicture } from '@/platform/files';
import type { BuildContext } from '@/router';
import { judgeUrl } from '@/shared/data/fetch_picture';
import { Container } from '@/state';
import { showAppDialog } from '../dialogs/show_app_dialog';
import { showToast } from '../toasts/show_toast';
import { saveImage } from './save_image';

vi.mock('@/platform/files');
vi.mock('../dialogs/show_app_dialog');
vi.mock('../toasts/show_toast');
vi.mock('./png_of', () => ({ pngOf: async () => new Blob([], { type: 'image/png' }) }));

const ref = new Container([]);
const context = { mounted: true, l10n: en } as BuildContext;
const full = 'https://storage.example/picture/a.png';
const compressed = 'https://storage.example/picture/press/a.jpg';
/**
 * The first bytes of a JPEG, enough for it to be recognised as one.
 */
const jpeg = '\xff\xd8\xff';

/**
 * Answers only for exactly these addresses; any other gets a 404 with an error page as its body.
 */
function storageHolds(files: Readonly<Record<string, string>>) {
  vi.stubGlobal('fetch', async (address: string) => {
    const file = files[address];
    if (file === undefined) return new Response('<Error/>', { status: 404 });
    return new Response(Uint8Array.from(file, (letter) => letter.charCodeAt(0)));
  });
}

const toasts = () => vi.mocked(showToast).mock.calls.map(([, , message]) => message);

beforeEach(() => vi.resetAllMocks());
afterEach(() => vi.unstubAllGlobals());

// The compressed picture is there in each case, but is used only if the full one is missing or no
// picture. The word "Error" after a PNG signature does no harm, and WebP is shown as it is but
// saved as a PNG.
test.each([
  ['a picture whose bytes spell "Error"', { [full]: '\x89PNG Error' }, full, 'png'],
  ['WebP', { [full]: 'RIFF....WEBP' }, full, 'png'],
  ['a missing file', {}, compressed, 'jpg'],
  ['a page in place of a picture', { [full]: '<html>' }, compressed, 'jpg'],
])('what is shown and saved for %s', async (_, files, address, extension) => {
  storageHolds({ [compressed]: jpeg, ...files });
  expect(await judgeUrl(full)).toBe(address);
  // The stubbed storage doesn't know the address with this query, so the full picture is found
  // only if the query is removed first.
  await saveImage(context, ref, `${full}?timestamp=1`);
  // The second argument is the file name; the split relies on its having a single dot before the
  // extension.
  expect(vi.mocked(savePicture).mock.calls[0]![1].split('.')[1]).toBe(extension);
  expect(toasts()).toEqual([en.downloadIllust]);
});

test('what cannot be loaded is an error, and only a refusal asks for the permission', async () => {
  // Neither the full nor the compressed picture can be loaded, so there is nothing to save.
  storageHolds({});
  await saveImage(context, ref, full);
  expect(savePicture).not.toHaveBeenCalled();
  expect(showAppDialog).not.toHaveBeenCalled();

  storageHolds({ [full]: jpeg });
  // The picture loads this time, and the device refuses to store it.
  vi.mocked(savePicture).mockRejectedValue(new Error('accessDenied'));
  await saveImage(context, ref, full);
  expect(showAppDialog).toHaveBeenCalledOnce();
  // Counts the toasts of both runs: two failures lead to one toast and one dialog.
  expect(toasts()).toEqual([en.errorOccurred]);
});

test('a screen that was left still saves, and says nothing', async () => {
  storageHolds({ [full]: jpeg });
  // Leaving the screen doesn't cancel the save; it only silences the message, as there is no page
  // left to show it on.
  await saveImage({ mounted: false, l10n: en } as BuildContext, ref, full);
  expect(savePicture).toHaveBeenCalledOnce();
  expect(toasts()).toEqual([]);
});
