import { defineConfig } from 'vitest/config';
import { findChromium } from './scripts/chromium.mjs';

/** Journeys through the built client. Each file has its own browser and local service. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.journey.ts'],
    env: { CHROMIUM_PATH: await findChromium() },
    // For slow machines. A step that can't be carried out fails after 30 seconds anyway.
    testTimeout: 300_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 30_000 } },
    maxWorkers: 4,
  },
});
