const underWay = new Set<Promise<unknown>>();

/** Whether a change has not been answered yet. A reload of the page could end it on its way. */
export function isChangeUnderWay(): boolean {
  return underWay.size > 0;
}

export function watchChange(answer: Promise<unknown>): void {
  underWay.add(answer);
  const end = () => underWay.delete(answer);
  answer.then(end, end);
}
