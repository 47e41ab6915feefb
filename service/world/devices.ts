import { randomUUID } from 'node:crypto';
import { area } from './world';

/** Which device an account was last used on; some gifts are given once for each device. */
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
