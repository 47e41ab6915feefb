import { area } from './world';

/** The settings that tests can change while the service is running. Times are in seconds. */
export interface Settings {
  accessTokenSeconds: number;
  refreshTokenSeconds: number;
  /** From the order of a picture until its files exist. */
  pictureSeconds: number;
  upscaleSeconds: number;
  /** This many of the next pictures fail, and are refunded. */
  failingPictures: number;
  /** From the order of a character's drawing until it is sent. */
  designSeconds: number;
  /** This many of the next character drawings, chibis included, never arrive. */
  failingDesigns: number;
  /** How long a new character has no icon. */
  iconSeconds: number;
  /** The delay of a character's reply. At 0 it arrives before the answer; `false` is never. */
  replySeconds: number | false;
  /** In milliseconds, added to every answer. */
  latency: number;
  /** Whether the first start of a day brings gifts. Their pop-ups cover the tabs. */
  dailyBonus: boolean;
  maintenance: false | { readonly textJa: string; readonly textEn: string };
  /** The number of a person's pictures in progress at which further orders are refused. */
  queueLimit: number;
}

export const settings = area<Settings>(() => ({
  accessTokenSeconds: 60 * 60,
  refreshTokenSeconds: 60 * 24 * 60 * 60,
  pictureSeconds: 8,
  upscaleSeconds: 8,
  failingPictures: 0,
  designSeconds: 2,
  failingDesigns: 0,
  iconSeconds: 0,
  replySeconds: 2,
  latency: 0,
  dailyBonus: true,
  maintenance: false,
  queueLimit: 3,
}));
