import type { Area } from 'react-easy-crop';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { encodeCanvas } from '@/platform/encode_canvas';
import type { BuildContext } from '@/router';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import type { Ref } from '@/state';

export interface Crop {
  readonly picture: Blob;
  /** In the picture's own pixels. */
  readonly area: Area;
  /** Whether the owner has moved or zoomed the picture. */
  readonly isMoved: boolean;
}

/** Uploads the crop, sets it as the character's cover, and closes the page. */
export async function saveCover(
  context: BuildContext,
  ref: Ref,
  characterId: number,
  crop: Crop | undefined,
): Promise<void> {
  if (crop === undefined) throw new Error('There is no picture to crop');
  const file = new File([await cutOut(crop)], 'cover.png', { type: 'image/png' });
  const save = async () => {
    const coverImage = await s3Converter(context, ref, file).catch((cause: unknown) => {
      // The error screen doesn't mention the cover, so this error makes the button show its notice,
      // too.
      throw new Error('The cover was not uploaded', { cause });
    });
    await ref.notifier(characterDetailsProvider(characterId)).changeCover(coverImage);
  };
  // An earlier cover, whose upload its user didn't wait for, must not replace this one.
  await ref.read(requestsInFlightProvider).sendInTurn(`cover ${characterId}`, save);
  context.close();
}

async function cutOut({ picture, area: { x, y, width, height } }: Crop): Promise<Blob> {
  const part = await createImageBitmap(picture, x, y, width, height);
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')!.drawImage(part, 0, 0);
  part.close();
  return encodeCanvas(canvas);
}
