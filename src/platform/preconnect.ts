/** Lets the browser connect to these hosts before the first request. */
export function preconnect(origins: readonly string[]): void {
  for (const href of new Set(origins)) {
    if (href === location.origin) continue;
    // Requests to other hosts are sent without cookies, and the browser keeps separate connections
    // for them.
    const attributes = { rel: 'preconnect', href, crossOrigin: 'anonymous' };
    document.head.append(Object.assign(document.createElement('link'), attributes));
  }
}
