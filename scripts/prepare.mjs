// Runs before any package is installed: plain Node only.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Velmora needs Node 20.19 or newer; this is ${process.version}.`);
  process.exit(1);
}

export const root = join(import.meta.dirname, '..');
const packages = join(root, 'package-lock.json');
// npm writes this copy last of all.
const installedPackages = join(root, 'node_modules/.package-lock.json');
const buildOutput = join(root, 'dist/index.html');
const buildInputs = [
  'src',
  'public',
  'index.html',
  'vite.config.ts',
  'scripts/start_files.ts',
  'package.json',
  'package-lock.json',
];

/** Runs a command in the project; a failure ends this script with the same code. */
function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a tool of one of the project's packages. */
export function runTool(name, args, options) {
  run(process.execPath, [join(root, 'node_modules', name), ...args], options);
}

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  // Behind a link lie another checkout's packages: npm would delete them.
  if (lstatSync(join(root, 'node_modules'), { throwIfNoEntry: false })?.isSymbolicLink()) return;
  if (lastChange(packages) < lastChange(installedPackages)) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    shell: process.platform === 'win32',
  });
}

/** Builds the client when something it is made of has changed since. */
export function buildClient() {
  const builtAt = lastChange(buildOutput);
  if (buildInputs.every((input) => lastChange(join(root, input)) < builtAt)) return;
  console.log('Building the client …');
  runTool('vite/bin/vite.js', ['build', '--logLevel', 'warn']);
}

function lastChange(path) {
  if (!existsSync(path)) return 0;
  const stats = statSync(path);
  if (!stats.isDirectory()) return stats.mtimeMs;
  return readdirSync(path).reduce(
    (latest, name) => Math.max(latest, lastChange(join(path, name))),
    stats.mtimeMs,
  );
}
