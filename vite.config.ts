import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';

export default defineConfig({
  plugins: [react(), localService()],
  resolve: { alias: { '@': `${import.meta.dirname}/src` } },
  build: {
    target: 'es2022',
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 2 },
            // What many screens use comes in one file, not in fifty small ones.
            { name: 'shared', minShareCount: 5, priority: 1 },
          ],
        },
      },
    },
  },
});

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
