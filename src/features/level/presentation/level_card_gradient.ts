/** A sheen across the shades of the brand colour. */
export const levelCardGradient = `linear-gradient(to bottom right,
  var(--brand-900), var(--brand-700) 30%, var(--brand-500) 40%, var(--brand-400) 50%,
  var(--brand-300) 60%, var(--brand-400) 70%, var(--brand-500))`;
