import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import project from './package.json' with { type: 'json' };
import { licences } from './scripts/licences.ts';
import { startBudget, startFiles } from './scripts/start_files.ts';

/**
 * Decides which modules share a file. A group includes everything that its modules import, unless
 * an earlier group has it, and needing one of them loads the whole group. So group only what is
 * used together.
 */
const groups = [
  { name: 'start', tags: ['$initial' as const] },
  { name: 'react', test: /\/node_modules\/(react|react-dom|scheduler)\// },
  // The error screen appears when nothing more can be loaded.
  { name: 'screens', test: /\/src\/(screens|.*\/(onboarding_page|error_screen))\.tsx$/ },
  {
    name: 'controls',
    test: /\/src\/shared\/(?!presentation\/(gestures|lists|viewer|context_menu)\/)/,
    minShareCount: 10,
  },
  { name: 'tabs', test: /\/(screen_container|generate_screen)\.tsx$/ },
  { name: 'lists', test: /\/src\/shared\/presentation\/lists\//, minShareCount: 15 },
  { name: 'themes', test: /\/theme_browser\.tsx$/ },
  { name: 'posts', test: /\/src\/features\/post\/presentation\//, minShareCount: 8 },
];

export default defineConfig({
  plugins: [react(), threeIconWeights(), startFiles(), startBudget(), licences(), localService()],
  resolve: { alias: { '@': `${import.meta.dirname}/src` } },
  css: { postcss: { plugins: [woff2Only()] } },
  build: {
    // A font's slice is loaded when its characters are shown, not together with the list of slices.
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

/** Every supported browser reads WOFF2. The older WOFF files would add 30 MB to the build. */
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

/** Every icon comes in six weights, of which the client uses regular, bold and fill. */
function threeIconWeights(): Plugin {
  return {
    name: 'three-icon-weights',
    transform: {
      filter: { id: /@phosphor-icons\/react\/dist\/defs\// },
      handler: (code) => code.replace(/^ {2}\[\n {4}"(thin|light|duotone)",.*?^ {2}\],?\n/gms, ''),
    },
  };
}

/** Lets the development server also answer for the local service, on the same port. */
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
