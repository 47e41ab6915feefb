import { findChromium } from './chromium.mjs';
import { buildClient, installPackages, runTool } from './prepare.mjs';

installPackages();
runTool('vitest/vitest.mjs', ['run']);
buildClient();
runTool('vitest/vitest.mjs', ['run', '--config', 'vitest.journeys.config.ts'], {
  env: { ...process.env, CHROMIUM_PATH: await findChromium() },
});
