/** The contest's orange, from light to deep in the given direction. */
export function halloweenColorGradient(towards: 'left' | 'top'): string {
  return `linear-gradient(to ${towards}, var(--contest-light), var(--contest))`;
}
