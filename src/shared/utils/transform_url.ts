/** The address of the compressed copy of a stored picture. */
export function transformUrl(url: string): string {
  return url.replaceAll('/picture/', '/picture/press/').replaceAll('.png', '.jpg');
}
