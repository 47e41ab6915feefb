import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';

export default defineConfig({
  plugins: [react(), localService()],
  resolve: { alias: { '@': `${import.meta.dirname}/src` } },
  build: { target: 'es2022', modulePreload: { polyfill: false } },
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
