// Runs before any package is installed, so it may use only Node itself.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Velmora needs Node 20.19 or newer; this is ${process.version}.`);
  process.exit(1);
}

export const root = join(import.meta.dirname, '..');
const buildOutput = join(root, 'dist/index.html');
const buildInputs = [
  'src',
  'public',
  'index.html',
  'vite.config.ts',
  'scripts/licences.ts',
  'scripts/start_files.ts',
  'package.json',
  'package-lock.json',
];

/** Runs a command in the project. If it fails, this script exits with the same code. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command-line tool from one of the project's packages. */
export function runTool(name, args, options) {
  run(process.execPath, [join(root, 'node_modules', name), ...args], options);
}

/** Installs the packages of a folder if they are missing or older than its lock file. */
export function installPackages(folder = root) {
  const installed = join(folder, 'node_modules');
  // A link leads to another checkout's packages, which npm would delete.
  if (lstatSync(installed, { throwIfNoEntry: false })?.isSymbolicLink()) return;
  // npm writes this file last.
  const installedAt = lastChange(join(installed, '.package-lock.json'));
  if (lastChange(join(folder, 'package-lock.json')) < installedAt) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: folder,
    shell: process.platform === 'win32',
  });
}

/** Builds the client if one of its sources has changed since the last build. */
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
