import type { Browser } from 'playwright-core';
import { openPhone, type Phone } from './phone';

/** Enough for all flings. */
const pictures = 400;

/** The same pictures in two columns without a script: the best that any feed can reach here. */
export async function openPlainPage(browser: Browser, urls: readonly string[]): Promise<Phone> {
  const phone = await openPhone(browser);
  const images = Array.from(
    { length: pictures },
    // As in the feed, each has its own entry in the browser's cache.
    (_, index) =>
      `<img src="${urls[index % urls.length]}?${index}" loading="lazy" decoding="async">`,
  );
  await phone.page.setContent(`
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; margin: 8px }
      img { width: 100%; aspect-ratio: 3 / 5; border-radius: 12px; object-fit: cover }
    </style>
    ${images.join('')}
  `);
  return phone;
}
