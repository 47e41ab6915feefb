// Checks all types, including those of the style sheets: a misspelt class is a type error. So is
// the unguarded use of an interface that one of the oldest browsers lacks.
import { readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { writeBrowserTypes } from './browser_types.mjs';
import { root, runTool } from './prepare.mjs';

const source = join(root, 'src');
const files = () => readdirSync(source, { recursive: true }).map((file) => join(source, file));
const dates = new Map(files().map((file) => [dirname(file), statSync(dirname(file)).mtime]));

// Removed afterwards, or they would be wrong after the next change of their style sheet. Their
// folders get back their dates, or the next start would build the client again.
process.on('exit', () => {
  for (const file of files().filter((file) => file.endsWith('.module.css.d.ts'))) {
    rmSync(file);
    utimesSync(dirname(file), dates.get(dirname(file)), dates.get(dirname(file)));
  }
});

runTool('vite-css-modules/dist/cli/index.mjs', [
  'src/**/*.module.css',
  '--config=vite.style_types.config.ts',
  '--silent',
]);
writeBrowserTypes();
runTool('typescript/bin/tsc', ['--build', 'tsconfig.json', 'tsconfig.browsers.json']);
