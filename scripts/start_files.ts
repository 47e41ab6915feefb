import { readFileSync } from 'node:fs';
import { brotliCompressSync, constants } from 'node:zlib';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

type Bundle = Rolldown.OutputBundle;
type Chunk = Rolldown.OutputChunk;

/** In bytes, compressed: the most script that a signed-out start may load. */
export const scriptBudget = 140_000;

const screens = 'src/screens.tsx';
const signedOutStart = [
  'src/main.ts',
  screens,
  'src/gen_l10n/en.ts',
  'src/features/auth/presentation/onboarding/onboarding_page.tsx',
];

/**
 * Chromium compiles these files completely while they load, instead of function by function later.
 */
const compiledAhead = ['index', 'react', 'screens', 'controls', 'tabs'];

/** Prepares the page for a fast start. */
export function startFiles(): Plugin {
  return {
    name: 'start-files',
    apply: 'build',
    transformIndexHtml(html, { bundle, chunk }) {
      const chunks = [...new Set([chunk!, ...withImports(bundle!, [screens])])];
      const links = chunks.filter(({ isEntry }) => !isEntry).map(preloadLink);
      return {
        html: withSplashLogo(withoutStyleLinks(html)),
        tags: [...links, ...takeStyles(bundle!, chunks)],
      };
    },
    // Runs last, since the hint works only in a file's first line.
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk' && compiledAhead.includes(file.name)) {
            file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
          }
        }
      },
    },
  };
}

/** Fails the build if the start needs too much script. */
export function startBudget(): Plugin {
  return {
    name: 'start-budget',
    apply: 'build',
    // Checked before anything is written: a page in `dist` counts as a successful build.
    generateBundle: {
      order: 'post',
      handler: (_options, bundle) => checkBudget(withImports(bundle, signedOutStart)),
    },
  };
}

function preloadLink({ fileName }: Chunk): HtmlTagDescriptor {
  const attrs = { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` };
  return { tag: 'link', attrs, injectTo: 'head' };
}

/** Inlines these files' styles: a linked style sheet would delay the splash by a round trip. */
function takeStyles(bundle: Bundle, chunks: readonly Chunk[]): HtmlTagDescriptor[] {
  return chunks.flatMap(({ viteMetadata }) => {
    const sheets = [...viteMetadata!.importedCss];
    viteMetadata!.importedCss.clear();
    return sheets.map((name) => {
      const { source } = bundle[name] as Rolldown.OutputAsset;
      delete bundle[name];
      return { tag: 'style', children: String(source), injectTo: 'head' };
    });
  });
}

function withoutStyleLinks(html: string): string {
  return html.replace(/\s*<link rel="stylesheet"[^>]*>/g, '');
}

/** Inlines the logo, so that it appears with the splash's first paint. */
function withSplashLogo(html: string): string {
  const logo = readFileSync(new URL('../public/icons/favicon.svg', import.meta.url), 'utf8');
  return html.replace(/<img src="\/icons\/favicon.svg"[^>]*>/, logo);
}

function checkBudget(chunks: readonly Chunk[]): void {
  const sizes = chunks.map(({ name, code }) => ({ name, bytes: bytesOnTheWire(code) }));
  const total = sizes.reduce((sum, { bytes }) => sum + bytes, 0);
  if (total <= scriptBudget) return;
  const files = sizes.map(({ name, bytes }) => `${name} ${bytes}`).join(', ');
  throw new Error(
    `The signed-out start needs ${total} bytes of script, and may need ${scriptBudget}: ${files}`,
  );
}

function chunkOf(bundle: Bundle, source: string): Chunk {
  for (const file of Object.values(bundle)) {
    if (file.type === 'chunk' && file.moduleIds.some((id) => id.endsWith(`/${source}`)))
      return file;
  }
  throw new Error(`No file of the build holds ${source}`);
}

/** The files that are loaded for these sources, imports included. */
function withImports(bundle: Bundle, sources: readonly string[]): Chunk[] {
  const chunks = new Set(sources.map((source) => chunkOf(bundle, source)));
  for (const { imports } of chunks) for (const name of imports) chunks.add(bundle[name] as Chunk);
  return [...chunks];
}

/** Compressed like the local service does it. */
function bytesOnTheWire(code: string): number {
  return brotliCompressSync(code, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }).length;
}
