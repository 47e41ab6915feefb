import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { useClients } from './support/client';
import { button, shown, tab } from './support/screen';

const openClient = useClients();

/** Replaces each text, now and whenever one appears or changes, as a browser does. The words stay. */
function translate(page: Page): Promise<void> {
  return page.evaluate(() => {
    const root = document.getElementById('root')!;
    const translateAll = () => {
      const texts = document.createNodeIterator(root, NodeFilter.SHOW_TEXT);
      for (let text = texts.nextNode(); text !== null; text = texts.nextNode()) {
        if (text.parentElement!.localName === 'font') continue;
        const font = document.createElement('font');
        font.textContent = text.textContent;
        text.parentElement!.replaceChild(font, text);
      }
    };
    translateAll();
    const changes = { childList: true, characterData: true, subtree: true };
    new MutationObserver(translateAll).observe(root, changes);
  });
}

test('a page that the browser translates shows what changes', async () => {
  const { page } = await openClient({ signedInAs: 'member@example.com' });
  await tab(page, 'My Page').tap();
  await translate(page);
  await button(shown(page), 'Edit Profile').tap();
  await page.getByRole('textbox', { name: 'Bio' }).fill('Paints with @sora');
  await shown(page).getByText('17/200').waitFor();
  await button(page, 'Save').tap();
  await shown(page).getByText('Paints with @sora').waitFor();
});
