/** The page below the hosted one in the floating window. Going back to it closes the window. */
export function OverlayRootPage() {
  return null;
}
