import { DAY, HOUR } from '../clock';
import type { Drawing } from '../pictures/draw';
import { seededGenerations } from '../seed/generations';
import type { Guide } from './guides';
import { notices } from './notices';
import { picturePaths, pictures } from './pictures';
import { settings } from './settings';
import { seededUser } from './users';
import { type Payment, wallet } from './wallet';
import { area, type World } from './world';

const HISTORY_TIME = DAY;

/** The settings of a generation, as the history returns them. */
export interface Order {
  readonly method: 't2i' | 'i2i' | 'theme';
  readonly model: number;
  readonly prompt: string;
  readonly rawPrompt: string;
  readonly rawNegativePrompt?: string;
  readonly scales?: number;
  readonly steps?: number;
  readonly beautyScope?: number;
  readonly width: number;
  readonly height: number;
  readonly strength?: number;
  /** Set if only the source's outlines or depth are used. */
  readonly guide?: Guide;
  readonly themeId?: string;
  /** The typed or chosen answers, one for each card of the theme. */
  readonly themeAnswers?: readonly (string | number)[];
  readonly characterIds?: readonly number[];
  readonly isStyleTransfer?: boolean;
}

/**
 * In the order of their codes. `ready` means that the owner has yet to accept or discard the
 * upscale.
 */
export const upscaleStatuses = ['none', 'ready', 'replaced', 'running'] as const;

export interface Generation {
  readonly pictureId: string;
  readonly userId: number;
  readonly order: Order;
  readonly drawing: Drawing;
  readonly orderedAt: number;
  readonly readyAt: number;
  upscaleStatus: (typeof upscaleStatuses)[number];
  isPosted: boolean;
}

/** The picture's current files: the upscaled ones, if those have replaced the original. */
export function filesOfGeneration({ pictureId, upscaleStatus }: Generation) {
  return picturePaths(upscaleStatus === 'replaced' ? 'upscale' : 'picture', pictureId);
}

/** All ordered pictures, including those that are still being made. */
class Generations {
  private readonly all = new Map<string, Generation>();

  constructor(private readonly world: World) {}

  /** The number of a person's pictures that are still being made. */
  waiting(userId: number): number {
    const now = this.world.clock.now();
    return this.of(userId).filter(({ readyAt }) => readyAt > now).length;
  }

  reserve(userId: number, order: Order, drawing: Drawing, payment: Payment): Generation {
    const { pictureSeconds, failingPictures } = settings(this.world);
    const milliseconds = pictureSeconds * 1000;
    if (failingPictures > 0) {
      settings(this.world).failingPictures -= 1;
      this.world.clock.after(milliseconds, () => this.refund(payment));
      return this.add(userId, order, drawing, this.world.clock.now(), Number.POSITIVE_INFINITY);
    }
    const now = this.world.clock.now();
    return this.add(userId, order, drawing, now, now + milliseconds);
  }

  add(userId: number, order: Order, drawing: Drawing, orderedAt: number, readyAt: number) {
    const pictureId = pictures(this.world).reserve(drawing, readyAt);
    const generation: Generation = {
      pictureId,
      userId,
      order,
      drawing,
      orderedAt,
      readyAt,
      upscaleStatus: 'none',
      isPosted: false,
    };
    this.all.set(pictureId, generation);
    return generation;
  }

  get(pictureId: string): Generation | undefined {
    return this.all.get(pictureId);
  }

  /** The pictures of the last 24 hours that were not posted, newest first. */
  history(userId: number): readonly Generation[] {
    const since = this.world.clock.now() - HISTORY_TIME;
    return this.of(userId)
      .filter((generation) => !generation.isPosted && generation.orderedAt > since)
      .reverse();
  }

  finished(userId: number): readonly Generation[] {
    return this.of(userId).filter((generation) => this.isReady(generation));
  }

  isReady({ readyAt }: Generation): boolean {
    return readyAt <= this.world.clock.now();
  }

  private refund(payment: Payment): void {
    wallet(this.world).refund(payment);
    const { userId, orange, tickets } = payment;
    const blue = payment.blue.reduce((sum, { count }) => sum + count, 0);
    const refund = { kind: 'refund', blue, orange, googleOrange: 0, tickets } as const;
    notices(this.world).tell({ to: userId }, refund);
  }

  private of(userId: number): readonly Generation[] {
    return [...this.all.values()].filter((generation) => generation.userId === userId);
  }
}

export const generations = area((world) => {
  const all = new Generations(world);
  for (const { username, hoursAgo, ...order } of seededGenerations) {
    const user = seededUser(world, username);
    const time = world.startedAt - hoursAgo * HOUR;
    const { prompt, width, height } = order;
    all.add(user.id, order, { prompt, width, height, seed: String(hoursAgo) }, time, time);
  }
  return all;
});
