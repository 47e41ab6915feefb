import { vibrate } from '@/platform/haptics';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { checkUrlExist } from '@/shared/network/check_url_exist';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { provider, type Ref } from '@/state';
import type { GeneratedImage } from '../domain/generated_image';
import { finishedPicture, pictureAddresses } from '../domain/picture_addresses';
import { generatedPictureProvider } from './generated_picture';

/** How often a screen that shows nothing but the wait asks, in milliseconds. */
export const screenInterval = 2000;
/** At most so often the storage is asked for pictures that nobody has opened. */
const pace = 400;
const patience = 10_000;

interface Wait {
  readonly picture: GeneratedImage;
  /** Of all who wait for this picture; the most impatient one counts. */
  readonly intervals: number[];
  dueAt: number;
}

/**
 * Waits for all unfinished pictures of the client. The service never says when a picture is done:
 * its file appears in the storage. There is one request at a time, however many are waiting.
 */
export class PictureWaits {
  readonly #waits = new Map<string, Wait>();
  #timer: ReturnType<typeof setTimeout> | undefined;
  #isAsking = false;
  #quietUntil = 0;

  constructor(private readonly ref: Ref) {}

  /** Asks at once, then in this interval until the picture is there or the returned function is called. */
  join(picture: GeneratedImage, interval: number): () => void {
    const { pictureId } = picture;
    const wait = this.#waits.get(pictureId) ?? { picture, intervals: [], dueAt: 0 };
    wait.intervals.push(interval);
    wait.dueAt = Date.now();
    this.#waits.set(pictureId, wait);
    this.#schedule();
    let isWaiting = true;
    return () => {
      if (!isWaiting) return;
      isWaiting = false;
      wait.intervals.splice(wait.intervals.indexOf(interval), 1);
      if (wait.intervals.length === 0 && this.#waits.get(pictureId) === wait) {
        this.#waits.delete(pictureId);
        this.#schedule();
      }
    };
  }

  stop(): void {
    this.#waits.clear();
    clearTimeout(this.#timer);
  }

  #schedule(): void {
    clearTimeout(this.#timer);
    const next = this.#isAsking ? undefined : this.#next();
    if (next === undefined) return;
    this.#timer = setTimeout(() => void this.#ask(next), this.#startOf(next) - Date.now());
  }

  /** The first to start. Of those that are late already, an opened picture comes first. */
  #next(): Wait | undefined {
    const now = Date.now();
    const order = (wait: Wait) => Math.max(this.#startOf(wait), now);
    return [...this.#waits.values()].reduce<Wait | undefined>((best, wait) => {
      if (best === undefined) return wait;
      const difference =
        order(wait) - order(best) || intervalOf(wait) - intervalOf(best) || wait.dueAt - best.dueAt;
      return difference < 0 ? wait : best;
    }, undefined);
  }

  #startOf(wait: Wait): number {
    const isOpen = intervalOf(wait) <= screenInterval;
    return isOpen ? wait.dueAt : Math.max(wait.dueAt, this.#quietUntil);
  }

  async #ask(wait: Wait): Promise<void> {
    const { picture } = wait;
    if (!this.#isUnfinished(picture)) return this.#end(wait);
    this.#isAsking = true;
    wait.dueAt = Date.now() + intervalOf(wait);
    this.#quietUntil = Date.now() + pace;
    const { fullSize } = pictureAddresses(this.#storageHost, picture.pictureId);
    // Without a connection the picture counts as not there yet.
    const isThere = await checkUrlExist(fullSize, AbortSignal.timeout(patience)).catch(() => false);
    this.#isAsking = false;
    const isWanted = this.#waits.get(picture.pictureId) === wait;
    if (!isThere || !isWanted) return this.#schedule();
    this.#end(wait);
    if (this.#isUnfinished(picture)) this.#complete(picture);
  }

  #complete(picture: GeneratedImage): void {
    vibrate();
    const state = this.ref.notifier(generatedPictureProvider(picture.pictureId));
    state.generated(finishedPicture(picture, this.#storageHost));
    this.ref.read(amplitudeServiceProvider).logEvent('completePictureCreate');
  }

  #end({ picture }: Wait): void {
    this.#waits.delete(picture.pictureId);
    this.#schedule();
  }

  #isUnfinished({ pictureId }: GeneratedImage): boolean {
    const state = this.ref.read(generatedPictureProvider(pictureId));
    return state === undefined || state.kind === 'generating';
  }

  get #storageHost(): string {
    return this.ref.read(appSettingsProvider).storageHost;
  }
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
