export async function writeClipboard(text: string): Promise<void> {
  // A page without HTTPS has no clipboard interface, and Android's web views refuse each use of it.
  // Both can copy a selection.
  const isWritten = await navigator.clipboard?.writeText(text).then(
    () => true,
    () => false,
  );
  if (!isWritten) copySelected(text);
}

function copySelected(text: string): void {
  const carrier = document.createElement('span');
  carrier.textContent = text;
  carrier.style.cssText = 'position:fixed;opacity:0;-webkit-user-select:text;user-select:text';
  document.body.append(carrier);
  getSelection()?.selectAllChildren(carrier);
  const copy = (event: ClipboardEvent) => {
    event.preventDefault();
    // The text only, without the selection's styles.
    event.clipboardData?.setData('text/plain', text);
  };
  document.addEventListener('copy', copy);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', copy);
  carrier.remove();
  if (!isCopied) throw new Error('The browser copied nothing');
}
