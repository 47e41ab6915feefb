import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { root } from './prepare.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
/** Where Windows and macOS have Chrome and Edge, in the folders of their programs. */
const programs = [
  'Google/Chrome/Application/chrome.exe',
  'Microsoft/Edge/Application/msedge.exe',
  'Google Chrome.app/Contents/MacOS/Google Chrome',
  'Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
];

/** The Chromium that CHROMIUM_PATH names, or the first one found. */
export async function findChromium() {
  const found =
    process.env.CHROMIUM_PATH ?? onPath() ?? (await playwrightsOwn()) ?? amongPrograms();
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

function firstOf(folders, files) {
  return folders.flatMap((folder) => files.map((file) => join(folder, file))).find(existsSync);
}

function onPath() {
  return firstOf((process.env.PATH ?? '').split(delimiter), names);
}

function amongPrograms() {
  const { PROGRAMFILES, 'PROGRAMFILES(X86)': olderPrograms, LOCALAPPDATA } = process.env;
  const folders = [PROGRAMFILES, olderPrograms, LOCALAPPDATA, '/Applications'];
  return firstOf(folders.filter(Boolean), programs);
}

async function playwrightsOwn() {
  const { chromium } = await import('playwright-core');
  const path = chromium.executablePath();
  if (existsSync(path)) return path;
  // For root on Debian, the distribution's own package is more reliable.
  if (process.getuid?.() === 0) return undefined;
  console.log('Downloading Chromium …');
  const installer = join(root, 'node_modules/playwright-core/cli.js');
  // Not `runTool`, which would end here if the download fails.
  spawnSync(process.execPath, [installer, 'install', 'chromium'], { stdio: 'inherit' });
  return existsSync(path) ? path : undefined;
}
