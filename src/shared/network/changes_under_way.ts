import { delay, patience } from '@/shared/utils/delay';

const underWay = new Set<Promise<unknown>>();

/** In milliseconds. */
const pause = 500;

export function watchChange(answer: Promise<unknown>): void {
  underWay.add(answer);
  const end = () => underWay.delete(answer);
  answer.then(end, end);
}

/**
 * Whether all changes have been answered, after waiting a while for them. A reload of the page
 * could end them on their way.
 */
export async function areChangesAnswered(): Promise<boolean> {
  for (let waited = 0; underWay.size > 0 && waited < patience; waited += pause) await delay(pause);
  return underWay.size === 0;
}
