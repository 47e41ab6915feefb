import { defineConfig } from 'vitest/config';

/** What a person does, in the built client. Each file has a browser and a local service of its own. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.journey.ts'],
    // For slow machines: a step that can't be done fails after 30 seconds by itself.
    testTimeout: 300_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 30_000 } },
    maxWorkers: 4,
  },
});
