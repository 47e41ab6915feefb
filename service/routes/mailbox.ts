/*
 * Shows the world's mailbox at one control route, as a page or as the raw list depending on the
 * Accept header.
 */
import type { App } from '../http';
import { escapeHtml, page } from '../page';
import { type Mail, mailbox } from '../world/mail';

/** The mails that the service would have sent: HTML for people, JSON for tests. */
export function register(app: App): void {
  app.get('/_control/mail', ({ world, request }) => {
    const { mails } = mailbox(world);
    // A request without an Accept header gets the raw list.
    const wantsPage = request.headers.accept?.includes('text/html') ?? false;
    if (!wantsPage) return mails;
    return page('Mailbox', mails.map(article).join('') || '<p>Nothing yet.</p>');
  });
}

/**
 * The mail's texts are escaped before they enter the markup. The code and link paragraphs appear
 * only if the mail has them.
 */
function article({ to, subject, text, code, link, sentAt }: Mail): string {
  const address = escapeHtml(link ?? '');
  return `<article><h2>${escapeHtml(subject)}</h2><small>${escapeHtml(to)}, ${sentAt}</small>
    <p>${escapeHtml(text)}</p>
    ${code ? `<p><strong>${escapeHtml(code)}</strong></p>` : ''}
    ${link ? `<p><a href="${address}">${address}</a></p>` : ''}</article>`;
}
