import type { BuildContext } from '@/router';
import { ImageViewer } from './image_viewer';

/** Shows a picture on the whole screen. A picture in memory takes precedence over the URL. */
export async function showImageDialog(
  context: BuildContext,
  url: string,
  image?: Blob | string,
): Promise<void> {
  const viewer = context.showModal(() => <ImageViewer url={url} image={image} />, {
    placement: 'fill',
    appearsAtOnce: true,
    barrierColor: 'transparent',
    label: context.l10n.illustration,
  });
  await viewer.closed;
}
