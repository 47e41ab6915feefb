import { findChromium } from './chromium.mjs';
import { buildClient, installPackages, runTool } from './prepare.mjs';

installPackages();
buildClient();
runTool('tsx/dist/cli.mjs', ['scripts/bench/main.ts', ...process.argv.slice(2)], {
  env: { ...process.env, CHROMIUM_PATH: await findChromium() },
});
