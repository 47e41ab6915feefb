/** The parts of a prompt as typed, each mapped to the English text that is sent for it. */
export type PromptSegments = ReadonlyMap<string, string>;

/** The two oldest models support "(text:weight)" and unescaped parentheses. */
function readsPlainParentheses(modelId: number): boolean {
  return modelId === 1 || modelId === 2;
}

/** Splits a prompt into its parts, without line breaks and Japanese punctuation. */
export function splitPrompt(prompt: string, modelId: number): readonly string[] {
  const text = prompt.replace(/[\n。、]/g, ', ');
  const cleaned = readsPlainParentheses(modelId) ? text : convertBracketsToParentheses(text);
  return cleaned.split(',').map((part) => part.trim());
}

/** Converts full-width brackets to ASCII, and "[text:weight]" to "[text]weight". */
function convertBracketsToParentheses(text: string): string {
  return text
    .replaceAll('（', '(')
    .replaceAll('）', ')')
    .replaceAll('\u3000', ' ')
    .replace(/\[([^\]]+)\]/g, (_, inner: string) => {
      const [word = '', weight = ''] = inner.split(':');
      return `[${word.trim()}]${weight.trim()}`;
    });
}

export function isNotEnglish(part: string): boolean {
  return /\P{ASCII}/u.test(part);
}

export function joinSegments(segments: PromptSegments): string {
  return [...segments.values()].join(', ');
}

/** Converts the brackets of a translated prompt to the model's syntax. */
export function writeBrackets(text: string, modelId: number): string {
  const escaped = readsPlainParentheses(modelId) ? text : text.replace(/[()]/g, '\\$&');
  return escaped
    .replaceAll('[', '(')
    .replaceAll(']', ')')
    .replaceAll(') ', ')')
    .replaceAll(')(', ') (');
}

/** The part with the sensitive word, as the user typed it; the word itself if no part has it. */
export function blamedSegment(segments: PromptSegments, ngWord: string): string {
  const wanted = normalize(ngWord);
  if (wanted === '') return ngWord;
  const blamed = [...segments].find(([, english]) => normalize(english).includes(wanted));
  return blamed?.[0] ?? ngWord;
}

function normalize(text: string): string {
  return text.replace(/[^\p{L}\p{N}_\s]/gu, '').toLowerCase();
}
