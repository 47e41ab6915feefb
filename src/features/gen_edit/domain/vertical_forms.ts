/** Characters that have another form in vertical text. */
const forms: readonly (readonly [characters: string, form: string])[] = [
  [' ', '\u3000'],
  ['↑', '→'],
  ['↓', '←'],
  ['←', '↑'],
  ['→', '↓'],
  ['。', '︒'],
  ['、､', '︑'],
  ['ー─-ｰ−－—〜～', '丨'],
  ['_', '丨 '],
  ['／', '＼'],
  ['…', '︙'],
  ['‥', '︰'],
  ['︙', '…'],
  ['：:', '︓'],
  ['；;', '︔'],
  ['＝=', '॥'],
  ['（(', '︵'],
  ['）)', '︶'],
  ['［[', '﹇'],
  ['］]', '﹈'],
  ['｛{', '︷'],
  ['＜<', '︿'],
  ['＞>', '﹀'],
  ['｝}', '︸'],
  ['「｢', '﹁'],
  ['」｣', '﹂'],
  ['『', '﹃'],
  ['』', '﹄'],
  ['【', '︻'],
  ['】', '︼'],
  ['〖', '︗'],
  ['〗', '︘'],
  [',', '︐'],
];

/**
 * Each character of a group gets its own entry with the shared form, so both `（` and `(` lead to
 * `︵`.
 */
const formByCharacter = new Map(
  forms.flatMap(([characters, form]) => Array.from(characters, (character) => [character, form])),
);

/**
 * Looks a character up just once, so `→` becomes `↓` and isn't turned on to `←`. One that isn't
 * listed, or that carries a combining mark, comes back unchanged.
 */
export function verticalFormOf(character: string): string {
  return formByCharacter.get(character) ?? character;
}
