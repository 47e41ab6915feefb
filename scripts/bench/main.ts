import { parseArgs } from 'node:util';
import { type Browser, chromium } from 'playwright-core';
import { measureChat } from './chat';
import { measureEditor } from './editor';
import { measureFeed } from './feed';
import { measureLongVisit } from './long_visit';
import { measureOpening } from './opening';
import type { Figure } from './phone';
import { measureStart } from './start';

// `npm run bench -- start feed` runs only these sections. `--against URL` names another build,
// served by its own `npm start`: the starts of the two are then measured alternately.
const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { against: { type: 'string' } },
});

const sections: Record<string, (browser: Browser) => Promise<readonly Figure[]>> = {
  start: (browser) => measureStart(browser, values.against),
  feed: measureFeed,
  opening: measureOpening,
  editor: measureEditor,
  chat: measureChat,
  visit: measureLongVisit,
};

const names = Object.keys(sections);
const chosen = (positionals.length > 0 ? positionals : names).map((name) => {
  const section = sections[name];
  if (section === undefined) throw new Error(`The bench has ${names.join(', ')}, but no ${name}`);
  return section;
});

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
for (const measure of chosen) {
  for (const { name, value } of await measure(browser)) console.log(`${name.padEnd(84)} ${value}`);
}
await browser.close();
