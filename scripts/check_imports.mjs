// Checks who imports whom: the order of the features, and the layers.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize, sep } from 'node:path';
import { root } from './prepare.mjs';

const source = join(root, 'src');
const features = listedFeatures();
const layers = ['data', 'domain', 'state', 'presentation'];

/** The features from the bottom up, as listed in ARCHITECTURE.md. Each may use those before it. */
function listedFeatures() {
  const guide = readFileSync(join(root, 'ARCHITECTURE.md'), 'utf8');
  const section = guide.split(/^## /m).find((text) => text.startsWith('The features\n')) ?? '';
  const [table = ''] = section.split('\n\n').filter((text) => text.startsWith('|'));
  return [...table.matchAll(/^\| `(\w+)`/gm)].map(([, feature]) => feature);
}

/** Where a path below `src` stands: its top folder, and its feature and layer if it has them. */
function placeOf(path) {
  const [top, ...folders] = path.split('/');
  if (top === 'shared') {
    const isForScreens = ['presentation', 'hooks'].includes(folders[0]);
    return { top, layer: isForScreens ? 'presentation' : 'shared' };
  }
  if (top !== 'features') return { top };
  return { top, feature: folders[0], layer: folders.find((folder) => layers.includes(folder)) };
}

function importsOf(file) {
  const text = readFileSync(join(source, file), 'utf8');
  const paths = [...text.matchAll(/(?:\bfrom|\bimport)[\s(]+['"](@\/|\.)([^'"]+)['"]/g)];
  return paths.map(([, start, rest]) =>
    start === '@/' ? rest : normalize(join(dirname(file), start + rest)).replaceAll(sep, '/'),
  );
}

function faultOf(file, path) {
  const from = placeOf(file);
  const to = placeOf(path);
  if (['state', 'platform'].includes(from.top) && ![from.top, '..'].includes(to.top)) {
    return `\`${from.top}\` imports nothing else of the client`;
  }
  const knowsFeatures = /^router\/(routes|route_table|guards)\./.test(file);
  if (['shared', 'router'].includes(from.top) && to.top === 'features' && !knowsFeatures) {
    return `\`${from.top}\` knows no feature`;
  }
  const isForScreens = [undefined, 'presentation'].includes(from.layer) || /\.test\./.test(file);
  if (!isForScreens && (to.top === 'router' || to.layer === 'presentation')) {
    return 'what navigates or acts for a screen belongs in `presentation`';
  }
  if (from.feature === undefined || to.feature === undefined) return undefined;

  if (features.indexOf(to.feature) > features.indexOf(from.feature)) {
    return `\`${from.feature}\` stands below \`${to.feature}\``;
  }
  const isScreen = to.layer === 'presentation' && /_(screen|page)$/.test(path);
  if (isScreen && from.feature !== to.feature) {
    return "another feature's screen is reached by its route";
  }
  if (['data', 'domain'].includes(from.layer) && to.layer === 'state') {
    return `\`${from.layer}\` knows no state`;
  }
  return undefined;
}

const findings = readdirSync(join(source, 'features'))
  .filter((name) => name !== '.DS_Store' && !features.includes(name))
  .map((name) => `ARCHITECTURE.md doesn't list the feature \`${name}\``);
for (const found of readdirSync(source, { recursive: true })) {
  if (!/\.(tsx?|css)$/.test(found)) continue;
  const file = found.replaceAll(sep, '/');
  const { feature, layer } = placeOf(file);
  if (feature && !layer && !/\.test\./.test(file)) {
    findings.push(`src/${file} is in none of the layers: ${layers.join(', ')}`);
  }
  for (const path of importsOf(file)) {
    const fault = faultOf(file, path);
    if (fault) findings.push(`src/${file} imports ${path}: ${fault}`);
  }
}
for (const finding of findings) console.error(finding);
if (findings.length > 0) process.exitCode = 1;
