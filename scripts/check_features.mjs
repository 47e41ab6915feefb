// Checks the order of the features and their layers: the rules that span several folders.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize, sep } from 'node:path';
import { root } from './prepare.mjs';

/** The features from the bottom up, as listed in ARCHITECTURE.md. Each may use those before it. */
function listedFeatures() {
  const guide = readFileSync(join(root, 'ARCHITECTURE.md'), 'utf8');
  // Without this heading or its table the list is empty, and every feature folder is then reported
  // as unlisted.
  const section = guide.split(/^## /m).find((text) => text.startsWith('The features\n')) ?? '';
  const [table = ''] = section.split('\n\n').filter((text) => text.startsWith('|'));
  return [...table.matchAll(/^\| `(\w+)`/gm)].map(([, feature]) => feature);
}

const source = join(root, 'src');
const features = listedFeatures();

/** The feature and the layer of a path below `src`. */
function placeOf(path) {
  // `features/chat/data/store.ts` gives the feature `chat` and the layer `data`; a path without
  // one of the four folders has no layer.
  const [top, feature, ...rest] = path.split('/');
  if (top !== 'features') return undefined;
  const layer = rest.find((part) => ['data', 'domain', 'state', 'presentation'].includes(part));
  return { feature, layer };
}

function importsOf(file) {
  const text = readFileSync(join(source, file), 'utf8');
  // Takes paths that begin with `@/` or a dot, which leaves out packages. Both kinds end up
  // relative to `src`: in `features/chat/data/a.ts`, `@/router/route` becomes `router/route`, and
  // `../domain/b` becomes `features/chat/domain/b`.
  const paths = [...text.matchAll(/(?:\bfrom|\bimport)[\s(]+['"](@\/|\.)([^'"]+)['"]/g)];
  return paths.map(([, start, rest]) =>
    start === '@/' ? rest : normalize(join(dirname(file), start + rest)).replaceAll(sep, '/'),
  );
}

function faultOf(from, to, path) {
  const isOther = from.feature !== to.feature;
  // An unlisted feature has the index -1, so this rule lets any feature import it, but lets it
  // import no listed one.
  if (features.indexOf(to.feature) > features.indexOf(from.feature)) {
    return `\`${from.feature}\` stands below \`${to.feature}\``;
  }
  if (isOther && /_(screen|page)$/.test(path) && to.layer === 'presentation') {
    return "another feature's screen is reached by its route";
  }
  if (['data', 'domain'].includes(from.layer) && to.layer === 'state') {
    return `\`${from.layer}\` knows no state`;
  }
  return undefined;
}

const findings = readdirSync(join(source, 'features'))
  .filter((feature) => !features.includes(feature))
  .map((feature) => `ARCHITECTURE.md doesn't list the feature \`${feature}\``);
for (const found of readdirSync(join(source, 'features'), { recursive: true })) {
  if (!/\.(tsx?|css)$/.test(found)) continue;
  const file = `features/${found.replaceAll(sep, '/')}`;
  const from = placeOf(file);
  for (const path of importsOf(file)) {
    const to = placeOf(path);
    // Imports from outside `features` have no place and are not checked.
    const fault = to && faultOf(from, to, path);
    if (fault) findings.push(`src/${file} imports ${path}: ${fault}`);
  }
}
for (const finding of findings) console.error(finding);
// Set instead of exiting at once, so that the printed findings still get out.
if (findings.length > 0) process.exitCode = 1;
