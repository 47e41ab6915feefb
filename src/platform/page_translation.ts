/** What a translation has done to the children of one element. */
interface Translation {
  readonly parent: Node;
  /** Each text that it took away, and the node before which that belongs. */
  readonly texts: ReadonlyMap<Node, Node | undefined>;
  /** What it put there. */
  readonly translated: readonly ChildNode[];
}

/** By each text that was taken away. */
const translations = new WeakMap<Node, Translation>();

/**
 * Lets the browser translate a page that React renders. A translation replaces each text by nodes
 * of its own, but React keeps the old one: it would change it unseen, and fail to remove it or to
 * insert something before it. So the old text is put back just before, and then translated anew.
 */
export function allowTranslation(page: Node): void {
  new MutationObserver((records) => {
    for (const parent of new Set(records.filter(takesText).map(({ target }) => target))) {
      const steps = records.filter(({ target }) => target === parent);
      const translation = translationOf(parent, steps);
      // Otherwise, React has only removed something.
      if (translation.translated.length > 0) putBackBeforeChanges(translation);
    }
  }).observe(page, { childList: true, subtree: true });
}

function takesText({ removedNodes }: MutationRecord): boolean {
  return [...removedNodes].some(({ nodeName }) => nodeName === '#text' || nodeName === 'FONT');
}

/** Browsers differ in the order of their steps, so the children before and after are compared. */
function translationOf(parent: Node, steps: readonly MutationRecord[]): Translation {
  const after = [...parent.childNodes];
  const before: (Node | null)[] = [...after];
  for (const { previousSibling, addedNodes, removedNodes } of steps.toReversed()) {
    before.splice(before.indexOf(previousSibling) + 1, addedNodes.length, ...removedNodes);
  }
  const texts = new Map<Node, Node | undefined>();
  let next = 0;
  for (const node of before as ChildNode[]) {
    const place = after.indexOf(node);
    if (place < 0) texts.set(node, after[next]);
    else next = place + 1;
  }
  return { parent, texts, translated: after.filter((node) => !before.includes(node)) };
}

/** Only these nodes get methods of their own, so a page without a translation is as fast. */
function putBackBeforeChanges(translation: Translation): void {
  const { parent, texts } = translation;
  for (const method of ['appendChild', 'insertBefore', 'removeChild'] as const) {
    const change = (...nodes: [Node, Node]) => {
      nodes.forEach(putBack);
      return Node.prototype[method].apply(parent, nodes);
    };
    Object.assign(parent, { [method]: change });
  }
  for (const text of texts.keys()) {
    translations.set(text, translation);
    Object.defineProperty(text, 'nodeValue', {
      configurable: true,
      get: () => text.textContent,
      set: (words: string) => {
        putBack(text);
        text.textContent = words;
      },
    });
  }
}

function putBack(text: Node): void {
  const translation = translations.get(text);
  if (translation === undefined || text.parentNode === translation.parent) return;
  const { parent, texts, translated } = translation;
  for (const each of texts.keys()) translations.delete(each);
  // The translation may have been replaced as well, by one into another language.
  translated.forEach(putBack);
  for (const [each, next] of texts) {
    parent.insertBefore(each, next?.parentNode === parent ? next : null);
  }
  for (const node of translated) node.remove();
}
