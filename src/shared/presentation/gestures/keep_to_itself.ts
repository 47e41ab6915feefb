import type { SyntheticEvent } from 'react';

/** For the start of a slider's drag, which the surrounding pages would take for a swipe. */
export function keepToItself(event: SyntheticEvent): void {
  event.stopPropagation();
}
