import { vibrate } from '@/platform/haptics';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { provider, type Ref } from '@/state';
import { isPictureStored } from '../data/picture_storage';
import { finishedPicture } from '../domain/finished_picture';
import type { GeneratedImage } from '../domain/generated_image';
import { generatedPictureProvider } from './generated_picture';

/** The polling interval of a screen that shows only the wait, in milliseconds. */
export const screenInterval = 2000;
/** Cards are polled in turns, at least this many milliseconds apart. */
const turnTime = 400;

interface Wait {
  /** Merged from what all who wait know of it. */
  picture: GeneratedImage;
  /** The intervals of all who wait for this picture; the shortest one is used. */
  readonly intervals: number[];
  timer?: ReturnType<typeof setTimeout>;
  isAsking: boolean;
}

/**
 * Polls for all unfinished pictures of the client. The service doesn't notify when one is done: its
 * file appears in the storage.
 */
class PictureWaits {
  readonly #waits = new Map<string, Wait>();
  #turnEndsAt = 0;

  constructor(private readonly ref: Ref) {}

  /** Polls at once, then at this interval until the picture exists or the result is called. */
  join(picture: GeneratedImage, interval: number): () => void {
    const { pictureId } = picture;
    const wait = this.#waits.get(pictureId) ?? { picture, intervals: [], isAsking: false };
    wait.picture = { ...wait.picture, ...knownOf(picture) };
    wait.intervals.push(interval);
    this.#waits.set(pictureId, wait);
    this.#askIn(0, wait);
    let isWaiting = true;
    return () => {
      if (!isWaiting) return;
      isWaiting = false;
      wait.intervals.splice(wait.intervals.indexOf(interval), 1);
      if (wait.intervals.length === 0) this.#end(wait);
    };
  }

  stop(): void {
    for (const wait of this.#waits.values()) this.#end(wait);
  }

  #askIn(pause: number, wait: Wait): void {
    clearTimeout(wait.timer);
    if (!wait.isAsking) wait.timer = setTimeout(() => void this.#ask(wait), pause);
  }

  async #ask(wait: Wait): Promise<void> {
    const { pictureId } = wait.picture;
    if (!this.#isUnfinished(pictureId)) return this.#end(wait);
    const askedAt = Date.now();
    const takesTurn = intervalOf(wait) > screenInterval;
    if (takesTurn) {
      if (askedAt < this.#turnEndsAt) return this.#askIn(turnTime, wait);
      this.#turnEndsAt = Number.POSITIVE_INFINITY;
    }
    wait.isAsking = true;
    const isThere = await isPictureStored(this.#storageHost, pictureId);
    wait.isAsking = false;
    if (takesTurn) this.#turnEndsAt = askedAt + turnTime;

    if (this.#waits.get(pictureId) !== wait) return;
    if (!isThere) return this.#askIn(askedAt + intervalOf(wait) - Date.now(), wait);
    this.#end(wait);
    if (this.#isUnfinished(pictureId)) this.#complete(wait.picture);
  }

  #complete(picture: GeneratedImage): void {
    vibrate();
    const state = this.ref.notifier(generatedPictureProvider(picture.pictureId));
    state.generated(finishedPicture(picture, this.#storageHost));
    this.ref.read(amplitudeServiceProvider).logEvent('completePictureCreate');
  }

  #end(wait: Wait): void {
    const { pictureId } = wait.picture;
    clearTimeout(wait.timer);
    if (this.#waits.get(pictureId) === wait) this.#waits.delete(pictureId);
  }

  #isUnfinished(pictureId: string): boolean {
    const state = this.ref.read(generatedPictureProvider(pictureId));
    return state === undefined || state.kind === 'generating';
  }

  get #storageHost(): string {
    return this.ref.read(appSettingsProvider).storageHost;
  }
}

/** The known fields only: an entry of the history must not clear what its order has told. */
function knownOf(picture: GeneratedImage): Partial<GeneratedImage> {
  const isKnown = (value: unknown) => value !== undefined && value !== '';
  return Object.fromEntries(Object.entries(picture).filter(([, value]) => isKnown(value)));
}

function intervalOf({ intervals }: Wait): number {
  return Math.min(...intervals);
}

export const pictureWaitsProvider = provider(
  (ref) => {
    const waits = new PictureWaits(ref);
    ref.onDispose(() => waits.stop());
    return waits;
  },
  { name: 'pictureWaitsProvider', keepAlive: true },
);
