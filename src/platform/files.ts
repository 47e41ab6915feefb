import { registerPlugin } from '@capacitor/core';
import { devicePlatform } from './app_info';
import { dataUrlOf } from './data_url';
import { share } from './share';
import { inShell, shellFiles } from './shell';

export interface PickOptions {
  /** Opens the rear camera, if the device has one. */
  readonly fromCamera?: boolean;
  /** One by default. A browser's file picker has no limit, so the rest is left out. */
  readonly maximum?: number;
}

interface MediaPlugin {
  savePhoto(options: { path: string }): Promise<unknown>;
}

const shellGallery = registerPlugin<MediaPlugin>('Media');

/**
 * Lets the user pick pictures. Resolves with an empty array if they cancel. Some files can be read
 * only once, and reading may take long: `inMemory` does it for whoever needs them twice.
 */
export function pickPictures(options: PickOptions = {}): Promise<readonly File[]> {
  const { fromCamera, maximum = 1 } = options;
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.multiple = maximum > 1;
  if (fromCamera) input.capture = 'environment';
  // Safari may drop an input that is not in the document before the user has chosen.
  input.hidden = true;
  document.body.append(input);
  return new Promise((resolve) => {
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])].slice(0, maximum));
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // Chromium tells of a closed picker only since version 113. Before, the next touch shows it, but
    // not yet the second one of a double tap.
    if (/Chrome\/11[12]\./.test(navigator.userAgent)) {
      const wait = () =>
        window.addEventListener('pointerdown', finish, { capture: true, once: true });
      setTimeout(wait, 1000);
    }
    input.click();
  });
}

/**
 * Android's photo picker may give a file another date at each query, and Chrome then refuses to read
 * it a second time.
 */
export async function inMemory(file: File): Promise<File> {
  return new File([await file.arrayBuffer()], file.name, { type: file.type });
}

/** Whether the device denied access to a picked file, as opposed to any other failure. */
export function isAccessRefused(error: unknown): boolean {
  return error instanceof DOMException && ['NotAllowedError', 'SecurityError'].includes(error.name);
}

/**
 * Saves a picture to the phone's gallery, or to the downloads in a browser. An iPhone's home-screen
 * app has neither: there, the share sheet offers to save it, and nobody hears whether that was done.
 */
export async function savePicture(picture: Blob, name: string): Promise<'offered' | undefined> {
  if (inShell()) {
    const data = await dataUrlOf(picture);
    if (devicePlatform() === 'android') {
      // The gallery's plugin would use a folder that Android deletes with the application. In this
      // one, an application may store pictures without a permission since Android 11.
      const path = `Pictures/Velmora/${name}`;
      await shellFiles.writeFile({ path, data, directory: 'EXTERNAL_STORAGE', recursive: true });
    } else {
      await shellGallery.savePhoto({ path: data });
    }
    return;
  }
  if ('standalone' in navigator && navigator.standalone) {
    await share({ picture: new File([picture], name, { type: picture.type }) });
    return 'offered';
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = name;
  link.click();
  // The browser reads the picture after the click, so the URL must stay valid for a while.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
