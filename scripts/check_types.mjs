// Checks all types, including those of the style sheets: a misspelt class is a type error. So is
// the unguarded use of an interface that one of the oldest browsers lacks.
import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { writeBrowserTypes } from './browser_types.mjs';
import { root, runTool } from './prepare.mjs';

// Removed afterwards, or they would be wrong after the next change of their style sheet.
process.on('exit', () => {
  const source = join(root, 'src');
  for (const file of readdirSync(source, { recursive: true })) {
    if (file.endsWith('.module.css.d.ts')) rmSync(join(source, file));
  }
});

runTool('vite-css-modules/dist/cli/index.mjs', [
  'src/**/*.module.css',
  '--config=vite.style_types.config.ts',
  '--silent',
]);
writeBrowserTypes();
runTool('typescript/bin/tsc', ['--build', 'tsconfig.json', 'tsconfig.browsers.json']);
