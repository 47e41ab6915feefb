/**
 * Loads the pictures on the page again that could not be loaded. The browser would leave them broken.
 */
export function reloadBrokenPictures(): void {
  for (const image of document.images) {
    const isBroken = image.complete && image.naturalWidth === 0 && image.src !== '';
    // Any assignment starts a new request.
    if (isBroken) image.setAttribute('src', image.getAttribute('src')!);
  }
}
