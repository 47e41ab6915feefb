import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { runTool } from './prepare.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The Chromium that CHROMIUM_PATH names, or the first one found. */
export async function findChromium() {
  const found = process.env.CHROMIUM_PATH ?? onPath() ?? (await playwrightsOwn());
  if (found) return found;
  if (process.platform === 'linux' && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
    spawnSync('apt-get', ['update', '-qq'], quiet);
    // Without these fonts, Korean and Chinese texts and emoji show as boxes.
    spawnSync(
      'apt-get',
      ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk', 'fonts-noto-color-emoji'],
      quiet,
    );
    const installed = onPath();
    if (installed) return installed;
  }
  console.error('Chromium is missing: install it, or name it in CHROMIUM_PATH.');
  return process.exit(1);
}

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync);
}

async function playwrightsOwn() {
  const { chromium } = await import('playwright-core');
  const path = chromium.executablePath();
  if (existsSync(path)) return path;
  // For root on Debian, the distribution's own package is more reliable.
  if (process.getuid?.() === 0) return undefined;
  console.log('Downloading Chromium …');
  runTool('playwright-core/cli.js', ['install', 'chromium']);
  return existsSync(path) ? path : undefined;
}
