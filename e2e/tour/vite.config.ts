import { mergeConfig, type Plugin } from 'vite';
import { isNewer, published } from '../../scripts/oldest_browsers.mjs';
import client from '../../vite.config.ts';

/**
 * The released client, with an additional script that lets a journey open any route. Everything
 * that the oldest browsers lack is removed, so a package that needs more fails here.
 */
export default mergeConfig(
  // The additional script is none that the client's start has to pay for.
  {
    ...client,
    plugins: (client.plugins as Plugin[]).filter(({ name }) => name !== 'start-budget'),
  },
  { plugins: [withGuide()] },
);

function withGuide(): Plugin {
  return {
    name: 'with-guide',
    transformIndexHtml: {
      order: 'pre',
      handler: () => [
        { tag: 'script', children: `(${removeAll})(${JSON.stringify(newerThings())})` },
        { tag: 'script', attrs: { type: 'module', src: '/e2e/tour/guide.ts' } },
      ],
    },
  };
}

/** Missing interfaces, and missing members of existing ones. */
function newerThings(): string[][] {
  return Object.entries(published.api).flatMap(([name, members]) => {
    if (isNewer(members)) return [[name]];
    const newer = Object.entries(members).filter(([, feature]) => isNewer(feature));
    return newer.map(([member]) => [name, member]);
  });
}

function removeAll(things: string[][]): void {
  const all = globalThis as unknown as Record<string, { prototype?: object } | undefined>;
  for (const [name, member] of things as [string, string?][]) {
    if (member === undefined) Reflect.deleteProperty(all, name);
    else if (name === 'Window') Reflect.deleteProperty(all, member);
    else if (member.endsWith('_static')) delete (all[name] as never)?.[member.slice(0, -7)];
    else delete (all[name]?.prototype as never)?.[member];
  }
}
