/** "Lv. 12", or a dash until the level is loaded. */
export function levelText(level: number): string {
  return `Lv. ${level < 0 ? '-' : Math.floor(level)}`;
}
