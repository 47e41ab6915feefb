/**
 * Asks again for the font files that could not be loaded: a browser does so only for a new rule.
 */
export function reloadFailedFonts(): void {
  const failed = [...document.fonts].filter(({ status }) => status === 'error');
  const ranges = new Set(failed.map(({ unicodeRange }) => unicodeRange));
  for (const sheet of document.styleSheets) {
    for (const [place, rule] of rulesOf(sheet).entries()) {
      if (!(rule instanceof CSSFontFaceRule)) continue;
      if (!ranges.has(rule.style.getPropertyValue('unicode-range'))) continue;
      sheet.deleteRule(place);
      sheet.insertRule(rule.cssText, place);
    }
  }
}

/** A sheet that could not be loaded itself refuses to list its rules. */
function rulesOf(sheet: CSSStyleSheet): readonly CSSRule[] {
  try {
    return [...sheet.cssRules];
  } catch {
    return [];
  }
}
