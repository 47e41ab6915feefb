import { registerPlugin } from '@capacitor/core';
import { dataUrlOf } from './data_url';
import { inShell, shellFiles } from './shell';

export interface ShareContent {
  readonly text?: string;
  readonly picture?: File;
}

interface SharePlugin {
  share(options: { text?: string; files?: readonly string[] }): Promise<void>;
}

const shellShare = registerPlugin<SharePlugin>('Share');

/** Some desktop browsers have no share sheet, and some share texts but no files. */
export function canShare(content: ShareContent): boolean {
  return inShell() || (navigator.canShare?.(shareData(content)) ?? false);
}

/** Check `canShare` first. Resolves when the sheet closes, whether something was shared or not. */
export async function share(content: ShareContent): Promise<void> {
  try {
    if (inShell()) await shareFromShell(content);
    else await navigator.share!(shareData(content));
  } catch (error) {
    if (!isDismissal(error)) throw error;
  }
}

function shareData({ text, picture }: ShareContent): ShareData {
  return { ...(text && { text }), ...(picture && { files: [picture] }) };
}

async function shareFromShell({ text, picture }: ShareContent): Promise<void> {
  if (!picture) return shellShare.share({ text });
  const data = await dataUrlOf(picture);
  const { uri } = await shellFiles.writeFile({ path: picture.name, data, directory: 'CACHE' });
  await shellShare.share({ text, files: [uri] });
}

function isDismissal(error: unknown): boolean {
  return (
    error instanceof Error && (error.name === 'AbortError' || error.message === 'Share canceled')
  );
}
