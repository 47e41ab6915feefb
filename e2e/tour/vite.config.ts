import { mergeConfig, type Plugin } from 'vite';
import client from '../../vite.config.ts';

/** The client as it is shipped, with a second script that lets a journey open any route. */
export default mergeConfig(client, { plugins: [withGuide()] });

function withGuide(): Plugin {
  return {
    name: 'with-guide',
    transformIndexHtml: {
      order: 'pre',
      handler: () => [{ tag: 'script', attrs: { type: 'module', src: '/e2e/tour/guide.ts' } }],
    },
  };
}
