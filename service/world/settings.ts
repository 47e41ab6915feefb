import { area } from './world';

/** What the control paths can turn while the service runs. Times are in seconds. */
export interface Settings {
  accessTokenSeconds: number;
  refreshTokenSeconds: number;
  /** How long a picture takes from its reservation until it can be fetched. */
  pictureSeconds: number;
  upscaleSeconds: number;
  /** So many of the next pictures are never finished; their price comes back. */
  failingPictures: number;
  /** How long the picture of a character's design takes to its channel. */
  designSeconds: number;
  /** So many of the next pictures of designs, chibis too, never arrive. */
  failingDesigns: number;
  /** How long the icon of a newly registered character stays empty. */
  iconSeconds: number;
  /** How long a character takes to reply: at 0 the reply overtakes the answer, false is never. */
  replySeconds: number | false;
  /** Added to every answer, in milliseconds. */
  latency: number;
  /** Whether a day's first start brings gifts, whose pop-ups lie over the tabs. */
  dailyBonus: boolean;
  maintenance: false | { readonly textJa: string; readonly textEn: string };
  /** Further generations are refused while this many of one person's are being made. */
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
