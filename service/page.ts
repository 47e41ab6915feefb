/*
 * Builds small HTML pages as a `Reply` with status 200, passing the title through `escapeHtml` and
 * inserting the content unchanged.
 */
import { Reply } from './answers';

/** A plain HTML page. `content` is markup; escape texts in it with `escapeHtml`. */
export function page(title: string, content: string): Reply {
  const html = `<!doctype html><html lang="en"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width"><title>${escapeHtml(title)}</title>
    <style>
      body{font:16px/1.5 system-ui;max-width:40rem;margin:2rem auto;padding:0 1rem;color:#242424}
      article{border-top:1px solid #ccc;padding:.5rem 0}
      article strong{font-size:2rem;letter-spacing:.3em}
      button{display:block;width:100%;margin:.5rem 0;padding:.75rem 1rem;text-align:left;
        font:inherit;background:#fff;border:1px solid #ccc;border-radius:.75rem;cursor:pointer}
    </style>
    <h1>${escapeHtml(title)}</h1>${content}</html>`;
  return new Reply(200, html, { 'content-type': 'text/html; charset=utf-8' });
}

/**
 * Turns a sign into its numeric reference, such as "<" into "&#60;". Apply it once: a second pass
 * would escape the "&" again. Single quotes stay, so attribute values need double quotes.
 */
export function escapeHtml(text: string): string {
  return text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
