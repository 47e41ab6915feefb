import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

// Newer versions of Node have a `localStorage` of their own, which would replace the DOM's.
const hasOwnStorage = process.allowedNodeEnvironmentFlags.has('--experimental-webstorage');

/** Rules and state run in plain Node. Component tests request a DOM in their first line. */
export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      include: ['{src,service}/**/*.test.{ts,tsx}'],
      environment: 'node',
      execArgv: hasOwnStorage ? ['--no-experimental-webstorage'] : [],
      testTimeout: 10_000,
    },
  }),
);
