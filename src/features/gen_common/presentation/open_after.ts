/** Opens a step of a tutorial after a pause. Returns a function that takes it back. */
export function openAfter(pause: number, open: () => { close(): unknown }): () => void {
  let step: { close(): unknown } | undefined;
  const timer = setTimeout(() => {
    step = open();
  }, pause);
  return () => {
    clearTimeout(timer);
    step?.close();
  };
}
