import type { KnipConfig } from 'knip';

/** Files that a tool, a page or the browser loads by their path. */
const startingPoints = [
  '{apps/capacitor,vite.style_types,vitest.journeys}.config.ts',
  'e2e/**/*.journey.ts',
  'e2e/tour/{guide,vite.config}.ts',
  'public/notification_worker.js',
  'scripts/bench/main.ts',
  'service/{main,vite}.ts',
  'src/showcase/main.tsx',
];

/** The imports of a style sheet, including those by `composes`. */
function importsOfSheet(sheet: string): string {
  return [...sheet.matchAll(/(?:@import|\bfrom) ("[^"]+")/g)]
    .map(([, path]) => `import ${path};`)
    .join('\n');
}

export default {
  entry: startingPoints,
  compilers: { css: importsOfSheet },
  ignoreBinaries: ['apt-get'],
  // The journeys read its script as a text and run it in the page.
  ignoreDependencies: ['axe-core'],
} satisfies KnipConfig;
