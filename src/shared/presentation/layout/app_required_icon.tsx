import type { Length } from '@/shared/themes/scale';

/** The star next to the name of a required field. */
export function AppRequiredIcon({ size }: { readonly size: Length }) {
  return <span style={{ color: 'var(--red)', fontSize: size }}>*</span>;
}
