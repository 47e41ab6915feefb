import type { ViteDevServer } from 'vite';
import { createService } from './app';

/** Lets the development server pass requests to the local service first. */
export function connectService(server: ViteDevServer): void {
  const service = createService();
  server.middlewares.use(async (request, response, next) => {
    if (!(await service.handle(request, response))) next();
  });
  server.httpServer?.on('upgrade', (request, socket, head) => {
    service.upgrade(request, socket, head);
  });
  server.httpServer?.on('close', () => service.close());
}
