/** Whether the user can scroll the element along this axis. */
export function scrolls(element: Element, axis: 'X' | 'Y'): boolean {
  const isLarger =
    axis === 'X'
      ? element.scrollWidth > element.clientWidth
      : element.scrollHeight > element.clientHeight;
  return isLarger && /auto|scroll/.test(getComputedStyle(element)[`overflow${axis}`]);
}
