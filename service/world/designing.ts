/*
 * Takes a design from its first drawing to a registered character. `draw` returns a picture id at
 * once and later sends the image over that id's channel; `confirm` uses up one of the day's
 * designs and makes an avatar; `redeem` lets its owner turn that avatar into a character. Delays
 * and forced failures come from the world's settings, and `draw` itself doesn't touch the daily
 * count.
 */
import { randomUUID } from 'node:crypto';
import { fieldRefusal, Refusal } from '../answers';
import { DAY } from '../clock';
import { type PortraitKind, portrait } from '../pictures/portrait';
import { channels } from './channels';
import { type Avatar, characters } from './characters';
import { type Design, lookOf } from './design';
import { settings } from './settings';
import { area, type World } from './world';

const DAILY_DESIGNS = 25;

/** Designs that are not characters yet: drawn, counted for the daily limit, confirmed. */
class Designing {
  private readonly pictureIds = new Set<string>();
  private readonly confirmed = new Map<number, { avatar: Avatar; userId: number }>();
  private readonly counts = new Map<number, { day: number; count: number }>();

  constructor(private readonly world: World) {}

  /** Returns the id of the websocket channel that will deliver the picture. */
  draw(design: Design, kind: PortraitKind): string {
    const id = randomUUID();
    this.pictureIds.add(id);
    // A failing design still gets an id, but nothing is ever sent to its channel.
    if (!this.fails()) {
      const milliseconds = settings(this.world).designSeconds * 1000;
      this.world.clock.after(milliseconds, () => void this.send(id, design, kind));
    }
    return id;
  }

  /** Whether the next design should fail, according to the settings. */
  fails(): boolean {
    const current = settings(this.world);
    if (current.failingDesigns === 0) return false;
    // Uses up one failure in the shared settings, so each call matters: with 2 set, the next two
    // calls return true and the third false.
    current.failingDesigns -= 1;
    return true;
  }

  hasDrawn(pictureId: string): boolean {
    return this.pictureIds.has(pictureId);
  }

  confirm(userId: number, design: Design): Avatar {
    // Throws when the limit is reached, before an avatar id has been used.
    this.count(userId);
    const avatar = characters(this.world).newAvatar(design);
    this.confirmed.set(avatar.id, { avatar, userId });
    return avatar;
  }

  /** Passes a confirmed design to `register`. After a success, the design can't be used again. */
  redeem<T>(userId: number, avatarId: number, register: (avatar: Avatar) => T): T {
    const found = this.confirmed.get(avatarId);
    // An unknown avatar and somebody else's get the same refusal.
    if (found?.userId !== userId) throw fieldRefusal('avatar_id', 'This avatar does not exist.');
    // If `register` throws, for example because the owner has no room, the deletion below is
    // skipped and the design can be redeemed later.
    const registered = register(found.avatar);
    this.confirmed.delete(avatarId);
    return registered;
  }

  usedToday(userId: number): number {
    const used = this.counts.get(userId);
    return used?.day === this.today() ? used.count : 0;
  }

  setUsedToday(userId: number, count: number): void {
    this.counts.set(userId, { day: this.today(), count });
  }

  checkAllowance(userId: number): void {
    // With 24 used, the 25th is allowed; with 25, the next is refused.
    if (this.usedToday(userId) < DAILY_DESIGNS) return;
    throw new Refusal(400, { message: 'The number of avatars has exceeded the limit.' });
  }

  count(userId: number): void {
    this.checkAllowance(userId);
    this.setUsedToday(userId, this.usedToday(userId) + 1);
  }

  private today(): number {
    // These days begin at midnight UTC, unlike those of the chat counts.
    return Math.floor(this.world.clock.now() / DAY);
  }

  private async send(id: string, design: Design, kind: PortraitKind): Promise<void> {
    const picture = await portrait(lookOf(design), kind);
    const frame = { picture_id: id, file_data: picture.toString('base64') };
    // The client may connect after the picture is ready, so it is delivered and not just sent.
    channels(this.world).deliver(`/ws/character/${id}/`, frame);
  }
}

export const designing = area((world) => new Designing(world));
