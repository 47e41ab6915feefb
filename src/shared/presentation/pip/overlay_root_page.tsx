/** Lies under the page in the floating window. Whoever gets here has closed the window. */
export function OverlayRootPage() {
  return null;
}
