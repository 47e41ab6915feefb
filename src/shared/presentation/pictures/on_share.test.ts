/*
 * Runs onShare with the share sheet, the clipboard, the file saving and the toasts mocked, while
 * the download and its checks run for real on a stubbed fetch. The cases follow the two ways out:
 * the share sheet, or saving and copying where there is none. Both use the same container, whose
 * analytics calls end in logEvent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { writeClipboard } from '@/platform/clipboard';
import { savePicture } from '@/platform/files';
import { canShare, share } from '@/platform/share';
import type { BuildContext } from '@/router';
import { type AppSettings, appSettingsProvider } from '@/shared/config/app_settings';
import { analyticsProvider } from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import { showToast } from '../toasts/show_toast';
import { onShare } from './on_share';

vi.mock('@/platform/share', () => ({ canShare: vi.fn(), share: vi.fn() }));
vi.mock('@/platform/clipboard');
vi.mock('@/platform/files');
vi.mock('../toasts/show_toast');
// The real conversion draws on a canvas, so an empty PNG stands in for its result.
vi.mock('./png_of', () => ({ pngOf: async () => new Blob([], { type: 'image/png' }) }));

const logEvent = vi.fn();
const ref = new Container([
  override(appSettingsProvider, { webBaseUrl: 'https://velmora.example' } as AppSettings),
  override(analyticsProvider, { start() {}, setUserProperty() {}, logEvent }),
]);
/**
 * A fixed invitation lets the cases below spell out the whole shared text.
 */
const context = { mounted: true, l10n: { ...en, shareQRText: 'Come!' } } as BuildContext;
const png = '\x89PNG rest of the picture';

function answerWith(body: string, init?: ResponseInit) {
  // Each letter becomes one byte. As a string body, "\x89" would be encoded as two bytes in UTF-8
  // and the PNG signature would be broken.
  const bytes = Uint8Array.from(body, (letter) => letter.charCodeAt(0));
  vi.stubGlobal('fetch', async () => new Response(bytes, init));
}

beforeEach(() => {
  // The reset also takes away the return value of canShare, so it is set again for each test.
  vi.resetAllMocks();
  vi.mocked(canShare).mockReturnValue(true);
});
afterEach(() => vi.unstubAllGlobals());

// The slash in the id must be escaped to stay within one path segment, and an empty id adds no
// link.
test.each([
  ['a/b', 'Come! https://velmora.example/posts/a%2Fb/'],
  ['', 'Come!'],
])('a picture goes out with the link to the post %j', async (postId, text) => {
  answerWith(png);
  await onShare(context, ref, { imageUrl: 'https://storage.example/a.png', postId });
  const [content] = vi.mocked(share).mock.calls[0]!;
  expect(content.text).toBe(text);
  // The type comes from the picture's bytes, as the response names none; the file name stays the
  // same whatever the type.
  expect(content.picture).toMatchObject({ name: 'image.jpg', type: 'image/png' });
  expect(logEvent).toHaveBeenCalledWith('Share Picture', undefined);
});

// The first case has good bytes but a failed status. The second has a good status and claims to be
// a PNG, so only its bytes give it away.
test.each([
  ['an error', png, { status: 503 }],
  [
    'a page in place of a picture',
    '<html>Not found</html>',
    { headers: { 'content-type': 'image/png' } },
  ],
])('%s is never shared', async (_, body, init) => {
  answerWith(body, init);
  const sharing = onShare(context, ref, { imageUrl: 'https://storage.example/a.png' });
  await expect(sharing).rejects.toThrow();
  expect(share).not.toHaveBeenCalled();
  expect(logEvent).not.toHaveBeenCalled();
});

test('without a share sheet the picture is saved, also if the browser refuses the clipboard', async () => {
  vi.mocked(canShare).mockReturnValue(false);
  // Shares once and returns the message of the latest toast, which is the third argument of
  // showToast.
  const told = async () => {
    answerWith(png);
    await onShare(context, ref, { imageUrl: 'https://storage.example/a.png' });
    return vi.mocked(showToast).mock.lastCall?.[2];
  };
  expect(await told()).toBe(`${en.downloadPicture}\n${en.copiedToClipboard}`);
  // The refusal stays in force for the rest of the test. With a picture saved, it only drops the
  // second line of the message.
  vi.mocked(writeClipboard).mockRejectedValue(new DOMException('', 'NotAllowedError'));
  expect(await told()).toBe(en.downloadPicture);
  answerWith('RIFF....WEBP');
  await onShare(context, ref, { imageUrl: 'https://storage.example/a.webp' });
  const saved = vi.mocked(savePicture).mock.calls.map(([{ type }, name]) => [type, name]);
  // Three pictures were saved by now: two PNGs, and the WebP, which is converted and named to
  // match.
  expect(saved).toEqual(Array(3).fill(['image/png', expect.stringMatching(/\.png$/)]));
  // With neither a share sheet nor a picture, copying is all that is left, so here the refusal is
  // thrown.
  await expect(onShare(context, ref, { text: 'Come!' })).rejects.toThrow();
});
