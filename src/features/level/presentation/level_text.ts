/** "Lv. 12", or a dash until the service has said the level. */
export function levelText(level: number): string {
  return `Lv. ${level < 0 ? '-' : Math.floor(level)}`;
}
