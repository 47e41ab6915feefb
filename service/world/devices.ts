import { randomUUID } from 'node:crypto';
import { area } from './world';

/** The device on which an account was last used. Some gifts are given only once per device. */
class Devices {
  private readonly deviceOfUser = new Map<number, string>();

  register(userId: number, known: string | undefined): string {
    const device = known || randomUUID();
    this.deviceOfUser.set(userId, device);
    return device;
  }

  of(userId: number): string | undefined {
    return this.deviceOfUser.get(userId);
  }
}

export const devices = area(() => new Devices());
