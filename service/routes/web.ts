import type { App } from '../http';
import { escapeHtml, page } from '../page';

const pages: Readonly<Record<string, readonly [title: string, text: string]>> = {
  terms: [
    'Terms of use',
    'Be kind to each other, post only what is yours, and keep it suitable for everyone.',
  ],
  privacy: [
    'Privacy policy',
    'This service runs on your own machine and forgets everything when it stops.',
  ],
  store: ['Velmora', 'Here the store would offer the latest version.'],
  community: ['Community', 'Here the community chat would open.'],
  objection: ['Objection', 'Here a form would take an objection to the removal of a post.'],
  line: ['LINE', 'Here LINE would ask whom to send the message to.'],
  'x-post': ['Post on X', 'Here X would open a new post with the message.'],
  x: ['Velmora on X', 'Here the account of the service would open.'],
};

/** The service's public web site, which the client links to. */
export function register(app: App): void {
  app.get('/web/*', ({ params }) => {
    const path = params.rest ?? '';
    const name = path.split('/')[0] ?? '';
    const known = Object.hasOwn(pages, name) ? pages[name] : undefined;
    const [title, text] = known ?? ['Velmora', `Shared from Velmora: ${path}`];
    return page(title, `<p>${escapeHtml(text)}</p>`);
  });
}
