/** Sizes are points of the screen; a picture is rendered with three pixels for each. */
export interface Picture {
  /** Relative to public/. The ending says what kind of file it becomes. */
  readonly file: string;
  readonly width: number;
  readonly height: number;
  readonly content: string;
  readonly pixelsPerPoint?: number;
  /** Keeps all colours of a PNG and no transparency, as the App Store demands of an icon. */
  readonly opaque?: boolean;
}

export interface Animation {
  readonly file: string;
  readonly width: number;
  readonly height: number;
  readonly frames: number;
  readonly frameMs: number;
  /** The drawing at a moment of the loop, from 0 to 1. */
  readonly draw: (moment: number) => string;
}

export const images = 'assets/images';

export type Language = 'en' | 'ja';
export const languages: readonly Language[] = ['en', 'ja'];
