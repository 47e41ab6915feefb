/** The splash stands in `index.html`, so it shows before any script runs and until it is removed. */
export function removeSplash(): void {
  document.getElementById('splash')?.remove();
}
