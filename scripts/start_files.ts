import { brotliCompressSync, constants } from 'node:zlib';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

type Bundle = Rolldown.OutputBundle;
type Chunk = Rolldown.OutputChunk;

/** The script that a signed-out start may need, in bytes on the wire. */
export const scriptBudget = 140_000;

const screens = 'src/screens.tsx';
const signedOutStart = [
  'src/main.ts',
  screens,
  'src/gen_l10n/en.ts',
  'src/features/auth/presentation/onboarding/onboarding_page.tsx',
];

/** Chromium compiles these whole while they arrive, not call by call on the main thread. */
const compiledAhead = ['index', 'screens', 'controls', 'tabs'];

/** Has the page ask at once for what every start needs, and fails a build whose start is too heavy. */
export function startFiles(): Plugin {
  return {
    name: 'start-files',
    apply: 'build',
    transformIndexHtml: (_html, { bundle }) =>
      withImports(bundle!, [screens])
        .filter(({ isEntry }) => !isEntry)
        .flatMap(preloadLinks),
    // Last of all, as the hint counts only on a file's first line.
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
    writeBundle(_options, bundle) {
      const chunks = withImports(bundle, signedOutStart);
      const sizes = chunks.map(({ name, code }) => ({ name, bytes: bytesOnTheWire(code) }));
      const total = sizes.reduce((sum, { bytes }) => sum + bytes, 0);
      if (total <= scriptBudget) return;
      const files = sizes.map(({ name, bytes }) => `${name} ${bytes}`).join(', ');
      this.error(
        `The signed-out start needs ${total} bytes of script, and may need ${scriptBudget}: ${files}`,
      );
    },
  };
}

function preloadLinks({ fileName, viteMetadata }: Chunk): HtmlTagDescriptor[] {
  const link = (file: string, attrs: Record<string, string>): HtmlTagDescriptor => ({
    tag: 'link',
    attrs: { ...attrs, crossorigin: true, href: `/${file}` },
    injectTo: 'head',
  });
  // The styles are linked outright: Vite's loader takes any link to a file as the file being there.
  const styles = [...(viteMetadata?.importedCss ?? [])];
  return [
    link(fileName, { rel: 'modulepreload' }),
    ...styles.map((file) => link(file, { rel: 'stylesheet' })),
  ];
}

function chunkOf(bundle: Bundle, source: string): Chunk {
  for (const file of Object.values(bundle)) {
    if (file.type === 'chunk' && file.moduleIds.some((id) => id.endsWith(`/${source}`)))
      return file;
  }
  throw new Error(`No file of the build holds ${source}`);
}

/** The files that are loaded for these sources. */
function withImports(bundle: Bundle, sources: readonly string[]): Chunk[] {
  const chunks = new Set(sources.map((source) => chunkOf(bundle, source)));
  for (const { imports } of chunks) for (const name of imports) chunks.add(bundle[name] as Chunk);
  return [...chunks];
}

/** Compressed as the local service sends it. */
function bytesOnTheWire(code: string): number {
  return brotliCompressSync(code, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }).length;
}
