import type { Plugin } from 'vite';
import { createService } from './app';

/** Lets the development server answer for the local service too, on its own port. */
export function localService(): Plugin {
  return {
    name: 'local-service',
    configureServer(server) {
      const service = createService();
      server.middlewares.use(async (request, response, next) => {
        if (!(await service.handle(request, response))) next();
      });
      server.httpServer?.on('upgrade', (request, socket, head) => {
        service.upgrade(request, socket, head);
      });
      server.httpServer?.on('close', () => service.close());
    },
  };
}
