import { writeClipboard } from '@/platform/clipboard';
import { canShare, type ShareContent, share } from '@/platform/share';
import type { BuildContext } from '@/router';
import { fetchPicture } from '@/shared/data/fetch_picture';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { postLink } from '@/shared/utils/post_link';
import type { Ref } from '@/state';
import { showToast } from '../toasts/show_toast';
import { pngOf } from './png_of';
import { saveOrOffer, withoutWebp } from './save_image';

export interface SharedThing {
  /** A picture in memory, or its URL. Takes precedence over `imageUrl`. */
  readonly image?: Blob | string | undefined;
  readonly imageUrl?: string;
  /** Shared on its own if there is no picture. */
  readonly text?: string;
  /** The post to link to in the shared text. */
  readonly postId?: string;
}

const fileName = 'image.jpg';

/** Opens the device's share sheet with a picture or a text. */
export async function onShare(context: BuildContext, ref: Ref, thing: SharedThing): Promise<void> {
  const content = await contentOf(context, ref, thing);
  if (content !== undefined) await offerToShare(context, ref, content);
  ref.read(amplitudeServiceProvider).logEvent('sharePicture');
}

async function contentOf(
  context: BuildContext,
  ref: Ref,
  { image, imageUrl, text, postId }: SharedThing,
): Promise<ShareContent | undefined> {
  if (!image && !imageUrl) return text ? { text } : undefined;
  const picture = image
    ? await pngOf(typeof image === 'string' ? await fetchPicture(image) : image)
    : await fetchPicture(imageUrl!);
  const invitation = context.l10n.shareQRText;
  return {
    picture: new File([picture], fileName, { type: picture.type }),
    text: postId && context.mounted ? `${invitation} ${postLink(ref, postId)}` : invitation,
  };
}

/** If the device has no suitable share sheet, saves the picture and copies the text instead. */
export async function offerToShare(
  context: BuildContext,
  ref: Ref,
  content: ShareContent,
): Promise<void> {
  if (canShare(content)) {
    try {
      return await share(content);
    } catch (error) {
      // A browser opens the sheet only shortly after a tap, and the download may have taken longer.
      if (!(error instanceof DOMException && error.name === 'NotAllowedError')) throw error;
    }
  }
  const { picture, text } = content;
  const { downloadPicture, copiedToClipboard } = context.l10n;
  const done: string[] = [];
  if (picture && (await saveOrOffer(context, await withoutWebp(picture)))) {
    done.push(downloadPicture);
  }
  if (text) {
    try {
      await writeClipboard(text);
      done.push(copiedToClipboard);
    } catch (error) {
      // A browser copies only shortly after a tap, too.
      if (!picture) throw error;
    }
  }
  if (done.length > 0 && context.mounted) showToast(context, ref, done.join('\n'));
}
