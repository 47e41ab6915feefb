import { deviceTexts } from '../device_texts';

const key = 'velmora.installation_id';

/** Identifies this installation in analytics. It contains nothing about the user. */
export function installationId(): string {
  const held = deviceTexts.getItem(key);
  if (held) return held;
  // `randomUUID` exists on secure pages only.
  const made = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  deviceTexts.setItem(key, made);
  return made;
}
