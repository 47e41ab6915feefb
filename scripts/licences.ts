import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Root } from 'postcss';
import type { Plugin, Rolldown } from 'vite';

const packageFolder = /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/;
const licenceFile = /^(licen[cs]e|copying|notice)\b[^.]*(\.(txt|md))?$/i;

/** Ships the licences of all packages that the build contains, in a file that no page loads. */
export function licences(): Plugin {
  const shipped = new Set<string>();
  const addModules = (_options: unknown, bundle: Rolldown.OutputBundle) => {
    for (const file of Object.values(bundle)) {
      if (file.type === 'chunk') for (const id of file.moduleIds) shipped.add(id);
    }
  };
  const addSheets = (sheet: Root) => {
    for (const { source } of sheet.nodes) shipped.add(source!.input.from);
  };
  return {
    name: 'licences',
    apply: 'build',
    // Workers are bundled by themselves, and a sheet that another one imports is no module.
    config: () => ({
      worker: { plugins: () => [{ name: 'licences-of-workers', generateBundle: addModules }] },
      css: { postcss: { plugins: [{ postcssPlugin: 'licences-of-sheets', Once: addSheets }] } },
    }),
    generateBundle(options, bundle) {
      addModules(options, bundle);
      this.emitFile({ type: 'asset', fileName: 'licences.txt', source: licencesOf(shipped) });
    },
  };
}

/** The licences of the packages that contain these files. */
export function licencesOf(files: Iterable<string>): string {
  const folders = new Map<string, Set<string>>();
  for (const file of files) {
    const root = packageFolder.exec(file)?.[0];
    if (root === undefined) continue;
    if (!folders.has(root)) folders.set(root, new Set());
    // What a package has taken from others may have a licence of its own beside it.
    for (let folder = dirname(file); folder.length >= root.length; folder = dirname(folder)) {
      folders.get(root)!.add(folder);
    }
  }
  const texts = [...folders].map(([root, within]) => licenceOf(root, [...within].sort()));
  return [...new Set(texts)].sort().join('\n');
}

function licenceOf(root: string, folders: readonly string[]): string {
  const { name, version } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const texts = folders.flatMap((folder) => {
    const files = readdirSync(folder).filter((file) => licenceFile.test(file));
    return files.map((file) => readFileSync(join(folder, file), 'utf8').trim());
  });
  if (texts.length === 0) throw new Error(`The package ${name} has no licence file`);
  return [`===== ${name} ${version} =====`, ...new Set(texts), ''].join('\n\n');
}
