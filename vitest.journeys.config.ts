import { defineConfig } from 'vitest/config';

/** What a person does, in the built client. Each file has a browser and a local service of its own. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.journey.ts'],
    testTimeout: 120_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
  },
});
