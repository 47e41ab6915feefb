import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import project from './package.json' with { type: 'json' };
import { startFiles } from './scripts/start_files.ts';

/**
 * What comes in one file. A group takes all that its modules import, unless an earlier one has it,
 * and whoever needs one of its modules loads them all: so a group holds only what is used together.
 */
const groups = [
  { name: 'start', tags: ['$initial' as const] },
  { name: 'react', test: /\/node_modules\/(react|react-dom|scheduler)\// },
  { name: 'screens', test: /\/src\/(screens|.*\/onboarding_page)\.tsx$/ },
  {
    name: 'controls',
    test: /\/src\/shared\/(?!presentation\/(lists|viewer|context_menu)\/)/,
    minShareCount: 10,
  },
  { name: 'tabs', test: /\/(screen_container|generate_screen)\.tsx$/ },
  { name: 'lists', test: /\/src\/shared\/presentation\/lists\//, minShareCount: 15 },
  { name: 'themes', test: /\/theme_browser\.tsx$/ },
  { name: 'posts', test: /\/src\/features\/post\/presentation\//, minShareCount: 8 },
];

export default defineConfig({
  plugins: [react(), threeIconWeights(), startFiles(), localService()],
  resolve: { alias: { '@': `${import.meta.dirname}/src` } },
  css: { postcss: { plugins: [woff2Only()] } },
  build: {
    // A typeface's slice is loaded when its characters show, not with the list of all slices.
    assetsInlineLimit: (file) => (file.endsWith('.woff2') ? false : undefined),
    target: project.browserslist.map((browser) =>
      browser.replace('ios_saf', 'ios').replace(' ', ''),
    ),
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: { codeSplitting: { groups } },
    },
  },
});

/** Every browser that runs the client reads WOFF2. The older twins would add 30 MB to the build. */
function woff2Only() {
  return {
    postcssPlugin: 'woff2-only',
    Once(sheet: { walkDecls(name: string, visit: (source: { value: string }) => void): void }) {
      sheet.walkDecls('src', (source) => {
        source.value = source.value.replace(/, url\([^)]+\) format\('woff'\)/, '');
      });
    },
  };
}

/** Every icon comes in six weights, of which the client draws regular, bold and fill. */
function threeIconWeights(): Plugin {
  return {
    name: 'three-icon-weights',
    transform: {
      filter: { id: /@phosphor-icons\/react\/dist\/defs\// },
      handler: (code) => code.replace(/^ {2}\[\n {4}"(thin|light|duotone)",.*?^ {2}\],?\n/gms, ''),
    },
  };
}

/** Lets the development server answer for the local service too, on its own port. */
function localService(): Plugin {
  return {
    name: 'local-service',
    apply: 'serve',
    async configureServer(server) {
      if (server.httpServer === null) return;
      const { connectService } = await server.ssrLoadModule('/service/vite.ts');
      connectService(server);
    },
  };
}
