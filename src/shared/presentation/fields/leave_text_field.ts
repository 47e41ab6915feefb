/** Closes the on-screen keyboard. */
export function leaveTextField(): void {
  const { activeElement } = document;
  // A focused button keeps its focus, since it has no keyboard open.
  if (activeElement instanceof HTMLElement && activeElement.matches('input, textarea')) {
    activeElement.blur();
  }
}
