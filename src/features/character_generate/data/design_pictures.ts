import { appSettingsProvider } from '@/shared/config/app_settings';
import { jsonMap, optionalTextAt, textAt } from '@/shared/model/json';
import { WebSocketManager } from '@/shared/network/web_socket_manager';
import type { Ref } from '@/state';
import type { DesignFrame } from '../domain/picture_requests';

/** The channel of a new design before its first request. */
export const designPlaceholderPictureId = 'f07c973d-c101-66a4-3317-c580d4f9144c';

/** The pictures of the default design. */
export function defaultPictures(ref: Ref) {
  const folder = `${ref.read(appSettingsProvider).storageHost}/character/default`;
  return { standing: `${folder}/standing.webp`, distorting: `${folder}/distorting.webp` };
}

/** Subscribes to the channel of a picture. Returns a function that closes it. */
export function listenForPicture(
  ref: Ref,
  pictureId: string,
  onFrame: (frame: DesignFrame) => void,
): () => void {
  const { webSocketHost } = ref.read(appSettingsProvider);
  const socket = new WebSocketManager();
  socket.connect({
    address: () => `${webSocketHost}/character/${encodeURIComponent(pictureId)}/`,
    onMessage(text) {
      const frame = readFrame(text);
      if (frame !== undefined) onFrame(frame);
    },
  });
  return () => socket.dispose();
}

/** Undefined for an unreadable frame: a later one may still contain the picture. */
function readFrame(text: string): DesignFrame | undefined {
  try {
    const json = jsonMap(JSON.parse(text));
    const file = optionalTextAt(json, 'file_data');
    return { pictureId: textAt(json, 'picture_id'), image: file ? webpOf(file) : undefined };
  } catch {
    return undefined;
  }
}

function webpOf(base64: string): Blob {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type: 'image/webp' });
}
