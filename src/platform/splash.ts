/** The splash is part of `index.html`: it shows before any script runs, until it is removed. */
export function removeSplash(): void {
  document.getElementById('splash')?.remove();
}
