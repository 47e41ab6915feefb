// Tells which interfaces and style features the oldest supported browsers lack.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { root } from './prepare.mjs';

const require = createRequire(import.meta.url);
/** The compatibility data that MDN and the browser makers publish. */
export const published = require('@mdn/browser-compat-data');
const { browserslist } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const namesInData = { ios_saf: 'safari_ios' };
const oldest = browserslist.map((browser) => {
  const [name, version] = browser.split(' ');
  return [namesInData[name] ?? name, Number(version)];
});

/**
 * Whether one of the oldest browsers lacks a feature. Unknown features count as supported. A style
 * feature may need a prefix, which the build adds.
 */
export function isNewer(feature, { mayHavePrefix = false } = {}) {
  const support = feature?.__compat?.support;
  if (support === undefined) return false;
  const numberOf = (version) => parseFloat(`${version}`.replace('≤', ''));
  const isIn = (version) => (entry) =>
    numberOf(entry.version_added) <= version &&
    !(numberOf(entry.version_removed) <= version) &&
    !entry.flags &&
    !entry.alternative_name &&
    (mayHavePrefix || !entry.prefix);
  return oldest.some(([browser, version]) => ![support[browser]].flat().some(isIn(version)));
}
