/** Whether the user can scroll the element along this axis. */
export function scrolls(element: Element, axis: 'X' | 'Y'): boolean {
  const isLarger =
    axis === 'X'
      ? element.scrollWidth > element.clientWidth
      : element.scrollHeight > element.clientHeight;
  return isLarger && /auto|scroll/.test(getComputedStyle(element)[`overflow${axis}`]);
}

/** What scrolls up and down here: the element itself, or the nearest one around it. */
export function scrollerAt(element: Element | null): Element | undefined {
  for (let place = element; place !== null; place = place.parentElement) {
    if (scrolls(place, 'Y')) return place;
  }
  return undefined;
}
