/** The address of a stored picture's compressed copy. */
export function transformUrl(url: string): string {
  return url.replaceAll('/picture/', '/picture/press/').replaceAll('.png', '.jpg');
}
