import { deviceTexts } from './device_texts';
import { startAnew } from './launch_fragment';

export interface HeldFile<Content> {
  readonly content: Content;
  /**
   * Resolves once the host has sent the same file, and rejects if it can't be fetched. If the file has
   * changed, the client restarts instead.
   */
  readonly confirmed: Promise<void>;
}

/** Reads a file that rarely changes from a copy on the device, while it is fetched again. */
export async function openHeldFile<Content>(
  path: string,
  read: (text: string) => Content,
): Promise<HeldFile<Content>> {
  const key = `velmora.file.${path}`;
  const copy = deviceTexts.getItem(key);
  const textToCome = fetchText(path);
  // A copy from an older version of the client may lack fields that this one needs.
  const held = copy === null ? undefined : readCopy(copy, read);
  if (held === undefined) {
    const text = await textToCome;
    const content = read(text);
    deviceTexts.setItem(key, text);
    return { content, confirmed: Promise.resolve() };
  }

  const confirm = async () => {
    if ((await textToCome) === copy) return;
    // Without a copy the next start waits for the file, so this can't become a loop.
    deviceTexts.removeItem(key);
    await startAnew();
  };
  return { content: held, confirmed: confirm() };
}

async function fetchText(path: string): Promise<string> {
  const answer = await fetch(path, { cache: 'no-cache' });
  if (!answer.ok) throw new Error(`${path} can't be read: ${answer.status}`);
  return answer.text();
}

/** The copy only saves time: if it can't be read, the start goes on without it. */
function readCopy<Content>(copy: string, read: (text: string) => Content): Content | undefined {
  try {
    return read(copy);
  } catch {
    return undefined;
  }
}
