// Finds what Knip can't see: unused style classes and shipped pictures.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';
import { root } from './prepare.mjs';

const source = join(root, 'src');
const catalogue = join(source, 'gen/assets.ts');
const texts = new Map(
  readdirSync(source, { recursive: true })
    .filter((file) => /\.(tsx?|css)$/.test(file))
    .map((file) => [join(source, file), readFileSync(join(source, file), 'utf8')]),
);

const matches = (text, pattern) => [...text.matchAll(pattern)].map(([, found]) => found);

/** For each style sheet, the texts that import it or compose from it. */
function usersOfSheets() {
  const users = new Map();
  for (const [file, text] of texts) {
    for (const path of new Set(matches(text, /from ['"](\S+\.module\.css)['"]/g))) {
      const sheet = path.startsWith('@/') ? join(source, path.slice(2)) : join(dirname(file), path);
      users.set(sheet, `${users.get(sheet) ?? ''}\n${text}`);
    }
  }
  return users;
}

function unusedClasses(sheet, users) {
  // The sheet's classes are chosen at run time, so their use can't be checked.
  if (/styles\[/i.test(users)) return [];
  const rules = texts.get(sheet).replace(/\/\*.*?\*\/|:global\(.*?\)|"[^"]*"/gs, '');
  const composed = matches(rules + users, /composes: ([\w ]+)/g).flatMap((list) => list.split(' '));
  const used = new Set([...matches(users, /\w\.(\w+)/g), ...composed]);
  return [...new Set(matches(rules, /\.([a-z]\w*)/g))]
    .filter((name) => !used.has(name))
    .map((name) => `${relative(root, sheet)}: unused class ${name}`);
}

function unusedPictures() {
  const code = [...texts].filter(([file]) => file !== catalogue).map(([, text]) => text);
  const words = new Set(code.join('\n').match(/\w+/g));
  return matches(texts.get(catalogue), /(\w+):\s*'/g)
    .filter((name) => !words.has(name))
    .map((name) => `${relative(root, catalogue)}: unused picture ${name}`);
}

/** Pictures that ship although nothing names them, not even the catalogue. */
function forgottenPictures() {
  const named = new Set([...texts.values()].join('\n').match(/assets\/[\w/]+\.\w+/g));
  return readdirSync(join(root, 'public/assets'), { recursive: true })
    .map((file) => `assets/${file.replaceAll(sep, '/')}`)
    .filter((file) => /[^/]\.\w+$/.test(file) && !named.has(file))
    .map((file) => `public/${file}: unused picture`);
}

const findings = [
  ...[...usersOfSheets()].flatMap(([sheet, users]) => unusedClasses(sheet, users)),
  ...unusedPictures(),
  ...forgottenPictures(),
];
for (const finding of findings) console.error(finding);
if (findings.length > 0) process.exitCode = 1;
