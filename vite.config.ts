import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';

export default defineConfig({
  plugins: [react(), localService()],
  resolve: { alias: { '@': `${import.meta.dirname}/src` } },
  css: { postcss: { plugins: [woff2Only()] } },
  build: {
    // A typeface's slice is loaded when its characters show, not with the list of all slices.
    assetsInlineLimit: (file) => (file.endsWith('.woff2') ? false : undefined),
    target: 'es2022',
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 3 },
            // With their imports, all that the signed-out start needs of what many screens use.
            {
              name: 'welcome',
              test: /\/(auth_page|app_elevated_button|start_as_guest|character_prompt_options)\.tsx?$/,
              priority: 2,
            },
            // What many screens use comes in one file, not in fifty small ones.
            { name: 'shared', minShareCount: 5, priority: 1 },
          ],
        },
      },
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
