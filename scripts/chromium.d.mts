/** The Chromium that CHROMIUM_PATH names, or the first one found. */
export function findChromium(): Promise<string>;
