// Finds style features that the oldest supported browsers lack. An earlier declaration of the same
// property, or `@supports` around it, is accepted as a fallback. Scripts must use `CSS.supports`,
// since `animate` throws at an easing that it can't parse.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import postcss from 'postcss';
import { isNewer, published } from './oldest_browsers.mjs';
import { root } from './prepare.mjs';

const { properties, selectors, types, 'at-rules': atRules } = published.css;

/** Without these a page looks or scrolls slightly worse, but works. */
const niceties = new Set([
  'contain-intrinsic-block-size',
  'contain-intrinsic-height',
  'content-visibility',
  'cursor',
  'field-sizing',
  'forced-color-adjust',
  'overflow-anchor',
  'resize',
  'scrollbar-color',
  'scrollbar-width',
  'text-size-adjust',
  'text-wrap',
  'word-break',
]);

/** The build adds an older equivalent of these. */
const translated = new Set(['light-dark']);

/** The functions of all value types, such as `linear()` for easings. */
const functions = new Map();
for (const type of Object.values(types)) {
  for (const [name, feature] of Object.entries(type)) {
    functions.set(name.replace(/-function$/, ''), feature);
  }
}

const findings = [];

function checkSheet(file) {
  const sheet = postcss.parse(readFileSync(file, 'utf8'), { from: file });
  const report = (node, name) =>
    findings.push(`${relative(root, file)}:${node.source.start.line}: ${name} is too new`);

  const checkDeclaration = (declaration) => {
    const { prop, value } = declaration;
    for (const [, name] of value.matchAll(/([\w-]+)\(/g)) {
      if (isNewer(functions.get(name)) && !translated.has(name)) report(declaration, `${name}()`);
    }
    // A leading dash marks a property of a single engine.
    if (niceties.has(prop) || prop.startsWith('-')) return;
    if (isNewer(properties[prop], { mayHavePrefix: true })) return report(declaration, prop);
    if (hasFallback(declaration)) return;
    // The data has fewer details about shorthands such as `place-content`.
    const values = { ...properties[prop.replace(/^place-/, 'align-')], ...properties[prop] };
    for (const word of value.match(/[a-z][\w-]*/g) ?? []) {
      if (isNewer(values[word])) report(declaration, `${prop}: ${word}`);
    }
    if (
      /-content$/.test(prop) &&
      isNewer(values.context_block) &&
      !isGridOrFlex(declaration.parent)
    ) {
      report(declaration, `${prop} on a block`);
    }
  };

  sheet.walk((node) => {
    if (isGuarded(node)) return;
    if (node.type === 'decl') checkDeclaration(node);
    if (node.type === 'atrule' && isNewer(atRules[node.name])) report(node, `@${node.name}`);
    if (node.type !== 'rule') return;
    for (const [, name] of node.selector.matchAll(/:([a-z][\w-]*)/g)) {
      // A browser without view transitions doesn't need styles for them, and the selection on an
      // iPhone is pale by itself.
      const isNeeded = !/^(view-transition|selection$)/.test(name);
      if (isNeeded && isNewer(selectors[name], { mayHavePrefix: true })) report(node, `:${name}`);
    }
  });
}

function isGuarded(node) {
  for (let outer = node.parent; outer; outer = outer.parent) {
    if (outer.type === 'atrule' && outer.name === 'supports') return true;
  }
  return false;
}

/** A browser ignores a declaration that it can't parse, and keeps the previous one. */
function hasFallback(declaration) {
  for (let other = declaration.prev(); other; other = other.prev()) {
    if (other.prop === declaration.prop) return true;
  }
  return false;
}

/** By this rule, another rule for the same class, or a class that it is composed from. */
function isGridOrFlex(rule) {
  const classes = new Set(rule.selector.match(/\.\w+/g));
  rule.walkDecls('composes', ({ value }) => {
    for (const name of value.split(' ')) classes.add(`.${name}`);
  });
  let found = false;
  rule.root().walkDecls('display', ({ value, parent }) => {
    const isSame = parent.selector?.match(/\.\w+/g)?.some((name) => classes.has(name));
    if (isSame && /grid|flex/.test(value)) found = true;
  });
  return found;
}

function checkCode(file) {
  const code = readFileSync(file, 'utf8');
  if (code.includes('CSS.supports')) return;
  for (const [, name] of code.matchAll(/['"`]([\w-]+)\(/g)) {
    if (isNewer(functions.get(name)))
      findings.push(`${relative(root, file)}: ${name}() is too new`);
  }
}

for (const name of readdirSync(join(root, 'src'), { recursive: true })) {
  const file = join(root, 'src', name);
  if (name.endsWith('.css')) checkSheet(file);
  if (/\.tsx?$/.test(name)) checkCode(file);
}
for (const finding of findings) console.error(finding);
if (findings.length > 0) process.exitCode = 1;
