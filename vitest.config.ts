import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

/** Rules and state run in plain Node. Component tests request a DOM in their first line. */
export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      include: ['{src,service}/**/*.test.{ts,tsx}'],
      environment: 'node',
      testTimeout: 10_000,
    },
  }),
);
