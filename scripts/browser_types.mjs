// Generates the browser's types for the compiler as the oldest supported browsers have them. What
// one of them lacks may be undefined, so the compiler demands a guard. The same goes for what a
// page without HTTPS lacks, since a phone may open the client that way.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { isNewer, published } from './oldest_browsers.mjs';
import { root } from './prepare.mjs';

const { api } = published;

/** The compiler uses a package with this name instead of its own `lib.dom.d.ts`. */
const replacement = join(root, 'node_modules/@typescript/lib-dom');

export function writeBrowserTypes() {
  mkdirSync(replacement, { recursive: true });
  writeFileSync(join(replacement, 'index.d.ts'), asInOldestBrowsers(readCompilersTypes()));
}

function readCompilersTypes() {
  const compiler = createRequire(import.meta.url).resolve('typescript/package.json');
  const platform = `@typescript/typescript-${process.platform}-${process.arch}/package.json`;
  const folder = dirname(createRequire(compiler).resolve(platform));
  return readFileSync(join(folder, 'lib/lib.dom.d.ts'), 'utf8');
}

function asInOldestBrowsers(types) {
  const heirs = heirsOf(types);
  // The data lists the members of a mixin under each interface that includes it.
  const membersOf = (name) =>
    api[name] ? [api[name]] : (heirs.get(name) ?? []).flatMap(membersOf);
  const lacks = (name, member) => {
    // An object of a newer interface has all of its members.
    if (isNewer(api[name])) return false;
    const found = membersOf(name).flatMap((members) => members[member] ?? []);
    return found.length > 0 && found.every((feature) => isNewer(feature));
  };

  let owner = '';
  let isStatic = false;
  let needsHttps = false;
  const adapt = (line) => {
    if (/^ *\/?\*/.test(line)) {
      needsHttps ||= line.includes('only in secure contexts');
      return line;
    }
    const isKept = needsHttps;
    needsHttps = false;
    const [, kind, name] = line.match(/^(interface|declare var|declare function) (\w+)/) ?? [];
    if (kind !== undefined && !line.endsWith('{')) {
      const isLacking = lacks('Window', name) || isNewer(api[name]);
      return isLacking ? `declare var ${name}: Window["${name}"] | undefined;` : line;
    }
    if (kind !== undefined) {
      owner = name;
      isStatic = kind === 'declare var';
    }
    if (line === '};' && isStatic && isNewer(api[owner])) return '} | undefined;';
    return line.replace(/^( {4}(?:readonly )?)(\w+)(?=[:(<])/, (start, indent, member) =>
      member !== 'new' && (isKept || lacks(owner, isStatic ? `${member}_static` : member))
        ? `${indent}${member}?`
        : start,
    );
  };
  return types.split('\n').map(adapt).join('\n');
}

function heirsOf(types) {
  const heirs = new Map();
  for (const [, name, parents] of types.matchAll(/^interface (\w+).*? extends (.*) \{$/gm)) {
    for (const parent of parents.match(/\w+/g)) {
      heirs.set(parent, [...(heirs.get(parent) ?? []), name]);
    }
  }
  return heirs;
}
