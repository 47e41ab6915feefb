/** Has the browser look up these hosts and shake hands with them before the first request. */
export function preconnect(origins: readonly string[]): void {
  for (const href of new Set(origins)) {
    if (href === location.origin) continue;
    // Requests to other hosts go without cookies, and such ones have connections of their own.
    const attributes = { rel: 'preconnect', href, crossOrigin: 'anonymous' };
    document.head.append(Object.assign(document.createElement('link'), attributes));
  }
}
